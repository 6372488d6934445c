/*
 * Shows the same set of fields twice, first in a normal form and then in a compact one. The
 * control is plain text, so what surrounds it comes from the field wrapper.
 */
import { inputable } from '../decorators/inputable';
import { withField } from '../decorators/withField';
import Space from '../helpers/Space';
import Form from './Form';
import FormRow from './Row';

/** A bare control, to show the field around it. */
const Control = withField(
  inputable(({ text }: { text: string }) => (
    <span style={{ display: 'block', padding: '12px' }}>{text}</span>
  )),
);

export default function FormDemo() {
  return (
    <>
      {[false, true].map((compact) => (
        <Form key={String(compact)} compact={compact}>
          <Control text="Планёрка" label="Название" info="До 20 знаков" />
          <Space vertical small />
          <Control text="Вчера" label="Дата" errorMessage="Этот день прошёл" info="Сегодня или позже" />
          <Space vertical small />
          <FormRow>
            <Control text="10:00" label="Начало" />
            <Control text="11:00" label="Конец" fieldError />
          </FormRow>
          <Space vertical large />
        </Form>
      ))}
    </>
  );
}
