/*
 * Shows one text per screen kind: the default type hides on touch, "desktop" hides on desktop.
 */
import Text from '../Text/Text';
import HiddenResponsive from './HiddenResponsive';

export default function HiddenResponsiveDemo() {
  return (
    <>
      <HiddenResponsive block>
        <Text>Видно на компьютере</Text>
      </HiddenResponsive>
      <HiddenResponsive block type="desktop">
        <Text>Видно на телефоне</Text>
      </HiddenResponsive>
    </>
  );
}
