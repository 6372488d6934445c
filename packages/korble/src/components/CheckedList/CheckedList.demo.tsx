/*
 * Shows a nested list of calendars, with the ticked rows kept as a set of indexes. It starts with
 * index 1 ticked.
 */
import { useState } from 'react';
import CheckedList from './CheckedList';

const calendars = [
  { id: 'own', label: 'Мои календари' },
  { id: 'personal', label: 'Личный', level: 1 },
  { id: 'work', label: 'Рабочий', level: 1 },
  { id: 'meetings', label: 'Встречи', level: 2 },
  { id: 'shared', label: 'Общие' },
];

export default function CheckedListDemo() {
  const [checked, setChecked] = useState<ReadonlySet<number>>(new Set([1]));
  return (
    <CheckedList
      options={calendars.map((value, index) => ({ value, checked: checked.has(index) }))}
      onToggleOption={(index, isChecked) => {
        // The set is copied because React skips the update when it gets the same object again.
        const next = new Set(checked);
        if (isChecked) next.add(index);
        else next.delete(index);
        setChecked(next);
      }}
    />
  );
}
