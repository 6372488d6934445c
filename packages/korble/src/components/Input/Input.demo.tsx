/*
 * Shows the text field in its static states, then a password field with a tooltip, then a labelled
 * field in a form. The static ones are uncontrolled; the other two keep their value in state.
 */
import { useState } from 'react';
import Form from '../Form/Form';
import Space from '../helpers/Space';
import Text from '../Text/Text';
import Input, { type InputProps } from './Input';
import InputWithTooltip from './InputWithTooltip';

/**
 * The placeholder or, failing that, the default value serves as the React key, so these texts must
 * differ from each other.
 */
const states: InputProps[] = [
  { placeholder: 'Название события' },
  { defaultValue: 'Планёрка' },
  { defaultValue: 'Только чтение', readOnly: true },
  { defaultValue: 'Недоступно', disabled: true },
  { defaultValue: 'С ошибкой', invalid: true },
  { placeholder: 'Без рамки', borders: 'withoutBorders', backgroundMode: 'adaptive' },
];

/**
 * Holds the mask state outside the field: a click on the toggle passes the requested state to
 * `setIsMasked`, and the next render hands it back.
 */
function Password() {
  const [value, setValue] = useState('');
  const [isMasked, setIsMasked] = useState(true);
  return (
    <InputWithTooltip
      type="password"
      placeholder="Пароль"
      autoComplete="off"
      value={value}
      onChange={setValue}
      togglePasswordMask
      passwordMaskVisibility={isMasked}
      onTogglePasswordMask={setIsMasked}
      tooltip={<Text mode="small">Не короче восьми знаков</Text>}
    />
  );
}

export default function InputDemo() {
  // The error message depends on this text, so it shows at first and goes away with the first
  // character.
  const [title, setTitle] = useState('');
  return (
    <div style={{ maxWidth: 320 }}>
      {states.map((props) => (
        <div key={props.placeholder ?? props.defaultValue?.toString()}>
          <Input {...props} />
          <Space vertical small />
        </div>
      ))}
      <Password />
      <Space vertical large />
      <Form>
        <Input
          id="demo-title"
          name="demo-title"
          label="Название"
          value={title}
          onChange={setTitle}
          errorMessage={title ? undefined : 'Назовите событие'}
        />
      </Form>
    </div>
  );
}
