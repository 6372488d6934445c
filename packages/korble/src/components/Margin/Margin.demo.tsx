/*
 * Shows a gap set in px and one set in x-units between lines of text.
 */
import Text from '../Text/Text';
import Margin from './Margin';

export default function MarginDemo() {
  return (
    <>
      <Text block>4 px на телефоне, 16 px на компьютере</Text>
      <Margin mobile={4} desktop={16} />
      <Text block>5 и 10 x-единиц</Text>
      <Margin mobileX={5} desktopX={10} />
      <Text block>Конец</Text>
    </>
  );
}
