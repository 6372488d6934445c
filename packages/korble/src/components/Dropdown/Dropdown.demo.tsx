/*
 * Shows three dropdowns: one whose label follows its state and whose content closes it, one with a
 * long scrolling list without padding, and one held open by `open`, which clicks can't close.
 */
import Button from '../Button/Button';
import Text from '../Text/Text';
import Dropdown from './Dropdown';

/**
 * Gives 24 entries, from `0:00` to `23:00`.
 */
const hours = Array.from({ length: 24 }, (_, hour) => `${hour}:00`);

export default function DropdownDemo() {
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', alignContent: 'start', gap: 16, minHeight: 240 }}>
      <Dropdown
        placement="bottomLeft"
        overlay={({ closeOverlay }) => <Button text="Закрыть" onClick={closeOverlay} />}
      >
        {(isOpen) => <Button text={isOpen ? 'Открыто' : 'Закрыто'} />}
      </Dropdown>
      <Dropdown
        placement="bottomLeft"
        autoOverflow
        customScroll
        pureOverlay
        overlay={hours.map((hour) => (
          <div key={hour} style={{ padding: '8px 16px' }}>
            <Text>{hour}</Text>
          </div>
        ))}
      >
        <Button text="Длинный список" />
      </Dropdown>
      <Dropdown open placement="bottomLeft" overlay={<Text>Открыто всегда</Text>}>
        <Button text="Управляется снаружи" />
      </Dropdown>
    </div>
  );
}
