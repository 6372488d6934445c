/** The day of a date field's value, "2026-03-20", at the time of the date. */
export function parseInputDateValue(date: Date, value: string): Date {
  const [year, month, day] = value.split('-').map(Number);
  if (year === undefined || month === undefined || day === undefined) {
    throw new Error('Incorrect string passed');
  }
  const result = new Date(date);
  result.setFullYear(year, month - 1, day);
  return result;
}

/** The time of a time field's value, "09:30", on the day of the date. */
export function parseInputTimeValue(date: Date, value: string): Date {
  const [hours = 0, minutes = 0] = value.split(':').map(Number);
  const result = new Date(date);
  result.setHours(hours, minutes);
  return result;
}
