import { useState } from 'react';
import Checkbox, { type CheckboxProps } from './Checkbox';

const looks: CheckboxProps[] = [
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
      {looks.map((look) => (
        <Checkbox key={String(look.label)} {...look} />
      ))}
    </div>
  );
}
