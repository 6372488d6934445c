/*
 * Toggles a `Collapsed` block of three lines from a button whose label follows the same state. The
 * text below the block shows how the content after it moves.
 */
import { useState } from 'react';
import Button from '../Button/Button';
import Text from '../Text/Text';
import Collapsed from './Collapsed';

export default function CollapsedDemo() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <div>
      <Button text={isOpen ? 'Свернуть' : 'Развернуть'} onClick={() => setIsOpen(!isOpen)} />
      <Collapsed open={isOpen}>
        {['Первая', 'Вторая', 'Третья'].map((name) => (
          <div key={name} style={{ paddingTop: 12 }}>
            <Text>{name} строка</Text>
          </div>
        ))}
      </Collapsed>
      <Text secondary>Под блоком</Text>
    </div>
  );
}
