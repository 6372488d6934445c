/*
 * Shows the sign after a price in a heading.
 */
import Text from '../Text/Text';
import Rouble from './Rouble';

export default function RoubleDemo() {
  return (
    <Text mode="h1">
      1 500 <Rouble />
    </Text>
  );
}
