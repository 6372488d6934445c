/*
 * Shows links within text in their colours and sizes, the hover and visited looks forced by props,
 * and a link in a heading, whose size it takes.
 */
import Text from '../Text/Text';
import Link from './Link';

export default function LinkDemo() {
  return (
    <>
      <Text block>
        <Link href="#link">Показать на карте</Link>, <Link href="#link" text="secondary" secondary />,{' '}
        <Link href="#link" text="inherit" inherit />, <Link href="#link" text="small" small />
      </Text>
      <Text block>
        <Link text="hover" dangerouslyApplyHoverStyle />, <Link text="visited" dangerouslyApplyVisitedStyle />
      </Text>
      <Text mode="h2">
        Ссылка <Link href="#link">в заголовке</Link>
      </Text>
    </>
  );
}
