/*
 * Shows both modes of the round mark side by side.
 */
import StatusIcon from './StatusIcon';

export default function StatusIconDemo() {
  return (
    <div style={{ display: 'flex', gap: 16 }}>
      <StatusIcon mode="ok" />
      <StatusIcon mode="error" />
    </div>
  );
}
