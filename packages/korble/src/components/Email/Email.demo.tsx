/*
 * Shows the e-mail field in a narrow form in its plain, strict, own-domain, invalid and disabled
 * states. Each example holds its own value and prints it below the field.
 */
import { useState } from 'react';
import Form from '../Form/Form';
import Space from '../helpers/Space';
import Text from '../Text/Text';
import Email, { type EmailProps } from './Email';

function Example(props: EmailProps) {
  // `props.value` only gives the initial text. The state is passed after the spread, so it wins
  // from then on.
  const [value, setValue] = useState(props.value ?? '');
  return (
    <>
      <Email placeholder="Адрес" {...props} value={value} onChange={setValue} />
      <Text mode="small" secondary block>
        {value || 'пусто'}
      </Text>
      <Space vertical small />
    </>
  );
}

export default function EmailDemo() {
  return (
    <div style={{ maxWidth: 360, minHeight: 480 }}>
      <Form>
        <Example label="Почта" info="«@» в имени открывает любой адрес" />
        <Example label="Только эти домены" strictDomains />
        <Example label="Свой домен" value="anna@example.org" />
        <Example label="С ошибкой" invalid errorMessage="Такого адреса нет" />
        <Example label="Недоступно" disabled />
      </Form>
    </div>
  );
}
