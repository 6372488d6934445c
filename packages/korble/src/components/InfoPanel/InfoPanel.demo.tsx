/*
 * Renders one panel per mode, each with a close button wired to `noop`, then a primary panel that
 * requests the touch layout whatever the context says.
 */
import camera from '@tessaly/icons/categories/outline/small/camera';
import { noop } from '../assets/baseProps';
import Text from '../Text/Text';
import InfoPanel from './InfoPanel';

/**
 * `as const` keeps the literal types; a plain string array would not fit the `mode` prop.
 */
const modes = ['primary', 'notify', 'danger', 'positive'] as const;

export default function InfoPanelDemo() {
  return (
    <div style={{ display: 'grid', gap: 16 }}>
      {modes.map((mode) => (
        <InfoPanel
          key={mode}
          mode={mode}
          icon={camera}
          text={<Text>{mode}</Text>}
          buttonProps={{ text: 'Подробнее' }}
          onClose={noop}
        />
      ))}
      <InfoPanel
        responsive="touch"
        mode="primary"
        icon={camera}
        text={<Text>На телефоне</Text>}
        buttonProps={{ text: 'Подробнее' }}
      />
    </div>
  );
}
