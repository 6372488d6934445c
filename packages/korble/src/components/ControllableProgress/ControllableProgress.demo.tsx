/*
 * Shows one gauge for each named type and two "determinate" ones, with a button that rotates them
 * through the positions. Each position keeps its component instance, so a click makes the arc run
 * from its old value to the next one.
 */
import { useState } from 'react';
import Button from '../Button/Button';
import ControllableProgress, { type ControllableProgressProps, typeMapValue } from './ControllableProgress';

const gauges: ControllableProgressProps[] = [
  ...(Object.keys(typeMapValue) as (keyof typeof typeMapValue)[]).map((type) => ({ type })),
  { type: 'determinate', value: 0.8 },
  { type: 'determinate', value: 0.2, thickness: 2, color: '#7C5CFF', bgColor: '#D9D0FF' },
];

export default function ControllableProgressDemo() {
  // Only grows, and the modulo wraps it: of six gauges, position 5 shows gauge 0 once the shift is
  // 1.
  const [shift, setShift] = useState(0);
  return (
    <>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 16, marginBottom: 16 }}>
        {gauges.map((_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: each position cycles through all the gauges
          <ControllableProgress key={index} size={48} {...gauges[(index + shift) % gauges.length]} />
        ))}
      </div>
      <Button text="Сменить значения" onClick={() => setShift(shift + 1)} />
    </>
  );
}
