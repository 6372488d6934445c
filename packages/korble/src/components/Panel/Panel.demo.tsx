/*
 * Shows panels with different crosses, widths and frames, and one that displays its own measured
 * height. Only that last panel has state; the others share the same static content. None of them
 * reacts to Escape: a listener needs an `onClose`, and the one panel that has it turns
 * `closeByEsc` off.
 */
import { useState } from 'react';
import { noop } from '../assets/baseProps';
import Button from '../Button/Button';
import Margin from '../Margin/Margin';
import Text from '../Text/Text';
import Panel from './Panel';

const content = (
  <>
    <Text>Событие повторяется каждую неделю. Что изменить?</Text>
    <Margin mobile={16} desktop={16} />
  </>
);
const controls = <Button primary text="Сохранить" />;

/**
 * A click adds a line, the panel grows and reports its height, and the state update writes that
 * number into every line.
 */
function Measured() {
  const [lines, setLines] = useState(1);
  // Stays undefined until the first change, as the initial height isn't reported; the lines show a
  // fallback text until then.
  const [height, setHeight] = useState<number>();
  return (
    <Panel
      size="small"
      header="Высота"
      onResizeHeight={setHeight}
      controls={<Button text="Добавить строку" onClick={() => setLines(lines + 1)} />}
    >
      {Array.from({ length: lines }, (_, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines are only added at the end
        <Text key={line} block>
          {height ? `${height} px` : 'ещё не менялась'}
        </Text>
      ))}
    </Panel>
  );
}

export default function PanelDemo() {
  return (
    <div style={{ display: 'flex', flexDirection: 'column', gap: 24 }}>
      <Panel header="Изменить событие" content={content} controls={controls} controlsLine />
      <Panel closable mobileCross size="small" header="С крестиком" onClose={noop} closeByEsc={false}>
        {content}
      </Panel>
      <Panel closable smallCross mobileCross size="small" exact-size header="Точная ширина">
        {content}
      </Panel>
      <Panel popup promo size="small" header="Посередине">
        {content}
      </Panel>
      <Measured />
    </div>
  );
}
