/*
 * Renders a demo page for the select. The same grid of variants appears twice, once in the desktop
 * mode and once in the touch mode, each set by a surrounding `Responsive`. The two selects in the
 * input group stand outside those and follow the window. Of all these selects, only the one for
 * the start time is controlled; the others keep their own choice.
 */
import { useState } from 'react';
import InputGroup from '../InputGroup/InputGroup';
import Text from '../Text/Text';
import { Responsive } from '../theming/theming';
import Select from './Select';
import type { OptionData, SelectProps } from './SelectProps';

/**
 * The default options of the grid. `weekly` shows its short label only in the desktop variant, and
 * the separator and the heading appear only there.
 */
const repeats: OptionData[] = [
  { value: 'never', text: 'Не повторять', pin: true },
  { value: 'daily', text: 'Каждый день' },
  { value: 'weekly', text: 'Каждую неделю', shortLabel: 'Еженедельно' },
  { value: 'mo', text: 'По понедельникам', indent: 1 },
  { value: 'monthly', text: 'Каждый месяц', disabled: true },
  { hr: true },
  { text: 'Редко', unselectable: true },
  { value: 'yearly', text: 'Каждый год' },
];

/**
 * Runs from 2030 down to 1931, so the 1980 chosen below is at index 50 and the menu has to scroll
 * to it.
 */
const years = Array.from({ length: 100 }, (_, index) => String(2030 - index));

/**
 * Pairs of caption and props. The caption also serves as React key and `title`, so it must be
 * unique.
 */
const variants: [string, SelectProps][] = [
  ['Обычный', { defaultValue: 'daily' }],
  ['Без выбора', { placeholder: 'Повторение' }],
  ['С очисткой', { defaultValue: 'weekly', clearable: true, clearAllText: 'Очистить' }],
  [
    'Несколько',
    {
      defaultValue: ['daily', 'monthly'],
      multi: true,
      clearable: true,
      clearAllText: 'Снять всё',
      selectAllAction: true,
      selectAllActionText: 'Выбрать всё',
      selectAllPlaceholder: 'Все повторения',
    },
  ],
  ['Длинный список', { options: years, defaultValue: '1980', menuMaxHeight: 200 }],
  ['Маленький', { defaultValue: 'daily', small: true }],
  ['Второстепенный', { defaultValue: 'daily', secondary: true }],
  ['Как ссылка', { defaultValue: 'daily', link: true }],
  ['По ширине содержимого', { defaultValue: 'daily', inline: true }],
  ['С ошибкой', { defaultValue: 'daily', invalid: true }],
  ['Недоступный', { defaultValue: 'daily', disabled: true }],
];

function Variants() {
  // The inner `min` keeps a column from overflowing a narrow container: at 180px the column
  // shrinks to 180px instead of staying at 220px.
  return (
    <div
      style={{
        display: 'grid',
        gridTemplateColumns: 'repeat(auto-fill, minmax(min(220px, 100%), 1fr))',
        gap: 16,
      }}
    >
      {variants.map(([name, props]) => (
        <div key={name}>
          <Text mode="small" secondary>
            {name}
          </Text>
          <br />
          <Select options={repeats} title={name} {...props} />
        </div>
      ))}
    </div>
  );
}

export default function SelectDemo() {
  // Typed as unknown because that is what `onChange` passes.
  const [value, setValue] = useState<unknown>('10:00');
  return (
    <>
      <Text mode="h3">Рабочий стол</Text>

      <Responsive mode="desktopS">
        <Variants />
      </Responsive>

      <Text mode="h3">Телефон</Text>

      <Responsive mode="touch">
        <Variants />
      </Responsive>

      <Text mode="h3">По ширине окна</Text>

      <InputGroup>
        <Select title="Начало" options={['9:00', '10:00', '11:00']} value={value} onChange={setValue} />
        <Select title="Конец" options={['12:00', '13:00']} placeholder="Конец" />
      </InputGroup>
      <div style={{ height: 240 }} />
    </>
  );
}
