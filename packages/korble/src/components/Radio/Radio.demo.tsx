/*
 * Shows a group of radios in their various states, and a separate one that is both disabled and
 * chosen.
 */
import Radio, { type RadioProps } from './Radio';

/**
 * These share a name when rendered, so at most one can be chosen. The last radio in the demo has
 * no name and stays out of the group.
 */
const choices: RadioProps[] = [
  { label: 'Только это событие', defaultChecked: true },
  { label: 'Это и последующие события' },
  { label: 'Все события' },
  { label: 'В фокусе', dangerouslyApplyFocusStyle: true },
  { label: 'Недоступно', disabled: true },
];

export default function RadioDemo() {
  return (
    <div style={{ display: 'grid', justifyItems: 'start', gap: 16 }}>
      {choices.map((choice, index) => (
        <Radio key={String(choice.label)} name="range" value={String(index)} {...choice} />
      ))}
      <Radio label="Недоступно и выбрано" disabled checked />
    </div>
  );
}
