import { SEC_IN_DAY, SEC_IN_HOUR, SEC_IN_MINUTE, SEC_IN_WEEK } from '@quillon/calendar-api';
import { pluralize } from '../../utils/pluralize';

/** The value of the option that opens the popup for a custom time. */
export const CUSTOM_VALUE = 'custom';

export enum CustomReminderUnit {
  MINUTES = 'MINS',
  HOURS = 'HOURS',
  DAYS = 'DAYS',
  WEEKS = 'WEEKS',
}

const SECONDS: Readonly<Record<CustomReminderUnit, number>> = {
  [CustomReminderUnit.MINUTES]: SEC_IN_MINUTE,
  [CustomReminderUnit.HOURS]: SEC_IN_HOUR,
  [CustomReminderUnit.DAYS]: SEC_IN_DAY,
  [CustomReminderUnit.WEEKS]: SEC_IN_WEEK,
};

const LARGE_UNITS = [CustomReminderUnit.WEEKS, CustomReminderUnit.DAYS, CustomReminderUnit.HOURS];

interface CustomInterval {
  count: number;
  unit: CustomReminderUnit;
}

/** Converts an interval to the largest unit that divides it without a remainder, or else to whole minutes. */
export function toCustomInterval(seconds: number): CustomInterval {
  const fits = (unit: CustomReminderUnit) => seconds > 0 && seconds % SECONDS[unit] === 0;
  const unit = LARGE_UNITS.find(fits) ?? CustomReminderUnit.MINUTES;
  return { count: Math.floor(seconds / SECONDS[unit]), unit };
}

export const toSeconds = ({ count, unit }: CustomInterval): number => count * SECONDS[unit];

/** The unit options, in the grammatical form that follows the number. */
export const getUnitOptions = (count: number) => [
  { value: CustomReminderUnit.MINUTES, text: 'мин.' },
  { value: CustomReminderUnit.HOURS, text: pluralize(count, 'час', 'часа', 'часов') },
  { value: CustomReminderUnit.DAYS, text: pluralize(count, 'день', 'дня', 'дней') },
  { value: CustomReminderUnit.WEEKS, text: pluralize(count, 'неделю', 'недели', 'недель') },
];
