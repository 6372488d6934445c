/*
 * Shows each state of the frame twice: alone, and as the middle of three controls, where the
 * dividers on both sides take up its state. A last control is only as wide as its content.
 */
import { inputable } from '../decorators/inputable';
import Space from '../helpers/Space';
import InputGroup from './InputGroup';
import type { InputViewProps } from './InputView';

/** A bare control, to show the frame around it. */
const Control = inputable(({ text }: { text: string }) => (
  <span style={{ display: 'block', padding: '12px' }}>{text}</span>
));

/**
 * The text is both the caption and the React key, so it must be unique. The props go directly to
 * the control, where the group can read them to colour its dividers.
 */
const states: [string, InputViewProps][] = [
  ['Обычное', {}],
  ['Под указателем', { dangerouslyApplyHoverStyle: true }],
  ['В фокусе', { dangerouslyApplyFocusStyle: true }],
  ['С ошибкой', { invalid: true }],
  ['Второстепенное', { secondary: true }],
  ['Только чтение', { readOnly: true }],
  ['Недоступное', { disabled: true }],
  ['С фоном', { backgroundMode: 'adaptive' }],
  ['Без рамки', { borders: 'withoutBorders' }],
];

export default function InputGroupDemo() {
  return (
    <>
      {states.map(([text, props]) => (
        <div key={text}>
          <Control text={text} {...props} />
          <Space vertical tiny />
          <InputGroup>
            <Control text="1" />
            <Control text={text} {...props} />
            <Control text="3" />
          </InputGroup>
          <Space vertical />
        </div>
      ))}
      <Control text="По ширине содержимого" inline />
    </>
  );
}
