/*
 * Shows one working checkbox, whose state lives in the demo, above a column of fixed examples.
 */
import { useState } from 'react';
import Checkbox, { type CheckboxProps } from './Checkbox';

/**
 * These have no `onChange`, so their boxes never change. The label also serves as the React key
 * and must be unique.
 */
const variants: CheckboxProps[] = [
  { label: 'Под указателем', dangerouslyApplyHoverStyle: true },
  { label: 'Недоступен', disabled: true },
  { label: 'Недоступен и отмечен', disabled: true, checked: true },
  { label: 'Только для чтения', readonly: true },
];

export default function CheckboxDemo() {
  const [isFullDay, setIsFullDay] = useState(true);
  return (
    <div style={{ display: 'grid', justifyItems: 'start', gap: 16 }}>
      <Checkbox label="Весь день" checked={isFullDay} onChange={setIsFullDay} />
      {variants.map((variant) => (
        <Checkbox key={String(variant.label)} {...variant} />
      ))}
    </div>
  );
}
