/*
 * Shows a normal picker, a small one with limits, and one that opens from a button. The first and
 * the last share `date`, so a choice in either moves the mark in both, and the text shows that the
 * time of day is kept. The small one has a value before its `min` and no handler, so its mark
 * stays put.
 */
import { useState } from 'react';
import Button from '../Button/Button';
import DatePickerable from '../DatePickerable/DatePickerable';
import Text from '../Text/Text';
import DatePicker from './DatePicker';
import { addDays } from './dateUtils';

const format = (date: Date) => date.toLocaleString('ru', { dateStyle: 'long', timeStyle: 'medium' });

export default function DatePickerDemo() {
  const [date, setDate] = useState(new Date(2022, 0, 31, 10, 30, 15));
  // Read once on mount, so that the value and limits derived from it stay the same over later
  // renders.
  const [now] = useState(() => new Date());
  return (
    <>
      <Text testId="chosen">{format(date)}</Text>
      <div style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'start', gap: 24, margin: '16px 0' }}>
        <DatePicker buttonType="button" value={date} onChange={setDate} />
        <DatePicker
          buttonType="button"
          size="small"
          value={addDays(now, -5)}
          min={addDays(now, -3)}
          max={addDays(now, 10)}
        />
      </div>
      <div style={{ minHeight: 380 }}>
        <DatePickerable date={date} onChange={setDate} datePickerProps={{ buttonType: 'button' }}>
          <Button text="Выбрать день" />
        </DatePickerable>
      </div>
    </>
  );
}
