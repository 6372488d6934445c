/*
 * Shows the default dot, a small secondary one, one that stops after three pulses and a still one.
 */
import Pulsar from './Pulsar';

export default function PulsarDemo() {
  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: 16 }}>
      <Pulsar />
      <Pulsar sizeX={6} secondary />
      <Pulsar sizeX={16} iterationsCount={3} />
      <Pulsar fixed />
    </div>
  );
}
