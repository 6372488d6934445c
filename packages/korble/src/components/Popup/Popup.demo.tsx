/*
 * Shows popups opened by buttons: a plain one, one without a backdrop, one above another and one
 * with long content that scrolls.
 */
import { useState } from 'react';
import Button from '../Button/Button';
import Panel from '../Panel/Panel';
import Text from '../Text/Text';
import Popup, { type PopupProps } from './Popup';

/**
 * Keeps the open state for one popup. `show` and `onHide` come after the spread props, so callers
 * can't replace them, while `closeByBackdropClick` is only a default. The panel leaves Escape to
 * the popup, and both close through `hide`.
 */
function Example({ text, children, ...props }: PopupProps & { text: string }) {
  const [isOpen, setIsOpen] = useState(false);
  const hide = () => setIsOpen(false);
  return (
    <>
      <Button text={text} onClick={() => setIsOpen(true)} />
      <Popup closeByBackdropClick {...props} show={isOpen} onHide={hide}>
        <Panel popup mobileCross header={text} size="small" closeByEsc={false} onClose={hide}>
          {children ?? <Text>Щелчок рядом или Escape закрывают.</Text>}
        </Panel>
      </Popup>
    </>
  );
}

/**
 * The second popup is a child of the first one's content, so it can be opened only from there.
 */
export default function PopupDemo() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', alignContent: 'start', gap: 16, minHeight: 480 }}>
      <Example text="Обычное окно" />
      <Example text="Без затемнения" backdrop={false} />
      <Example text="Окно над окном">
        <Example text="Ещё одно" enforceFocus />
      </Example>
      <Example text="Длинное содержимое">
        {Array.from({ length: 60 }, (_, line) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
          <Text key={line} block>
            Строка {line + 1}
          </Text>
        ))}
      </Example>
    </div>
  );
}
