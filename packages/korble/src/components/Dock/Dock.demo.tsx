/*
 * Demonstrates the dock with four buttons, each opening a dock of its own: growing, scaling the
 * page, high from the start, and 200px high. The 40 lines of content give the sheet something to
 * scroll.
 */
import { useState } from 'react';
import Button from '../Button/Button';
import Text from '../Text/Text';
import Dock, { type DockProps, HEIGHT_MODES } from './Dock';

/**
 * The props are spread before `show` and `onHide`, so the local state decides about visibility,
 * while `closeByBackdropClick` can be overridden.
 */
function Example({ text, ...props }: DockProps & { text: string }) {
  const [isShown, setIsShown] = useState(false);
  return (
    <>
      <Button text={text} onClick={() => setIsShown(true)} />
      <Dock closeByBackdropClick {...props} show={isShown} onHide={() => setIsShown(false)}>
        {Array.from({ length: 40 }, (_, line) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
          <div key={line} style={{ padding: '8px 16px' }}>
            <Text>Строка {line + 1}</Text>
          </div>
        ))}
      </Dock>
    </>
  );
}

export default function DockDemo() {
  // Kept in state instead of a ref, so that setting the element renders again and hands it to the
  // dock.
  const [area, setArea] = useState<HTMLElement | null>(null);
  return (
    <div
      ref={setArea}
      style={{ display: 'flex', flexWrap: 'wrap', alignContent: 'start', gap: 16, minHeight: 480 }}
    >
      <Example text="Растёт при прокрутке" />
      <Example text="Страница отступает" scaleElement={area} />
      <Example text="Сразу высокая" height={HEIGHT_MODES.ALWAYS_EXPANDED} />
      <Example text="200 px" height={200} />
    </div>
  );
}
