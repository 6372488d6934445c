/*
 * Shows the text field in its variants: uncontrolled ones from a list, one that fills a parent of
 * fixed height, and a controlled one inside a form.
 */
import { useState } from 'react';
import Form from '../Form/Form';
import Space from '../helpers/Space';
import Textarea, { type TextareaProps } from './Textarea';

/**
 * Each entry is spread into a `Textarea` of its own. These fields get no `value`, so they keep
 * their text themselves.
 */
const variants: TextareaProps[] = [
  { placeholder: 'Описание' },
  { placeholder: 'Не меняет размер', resize: 'none' },
  { defaultValue: 'Только чтение', readOnly: true },
  { placeholder: 'Без своего фона', backgroundMode: 'adaptive', resize: 'vertical' },
];

export default function TextareaDemo() {
  // Drives the field in the form. While it is empty, which includes the first render, the error
  // message is set; the first character removes it.
  const [text, setText] = useState('');
  return (
    <div style={{ maxWidth: 320 }}>
      {variants.map((variant, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <div key={index}>
          <Textarea {...variant} />
          <Space vertical small />
        </div>
      ))}
      <div style={{ height: 160 }}>
        <Textarea fit resize="none" placeholder="На всю высоту" />
      </div>
      <Space vertical small />
      <Form>
        <Textarea
          id="demo-comment"
          name="demo-comment"
          label="Комментарий"
          maxLength={20}
          value={text}
          onChange={setText}
          errorMessage={text ? undefined : 'Напишите хотя бы слово'}
        />
      </Form>
    </div>
  );
}
