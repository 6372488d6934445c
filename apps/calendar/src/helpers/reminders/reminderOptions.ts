import {
  type ReminderRecord,
  ReminderType,
  SEC_IN_DAY,
  SEC_IN_HOUR,
  SEC_IN_MINUTE,
  SEC_IN_WEEK,
} from '@quillon/calendar-api';
import { pluralize } from '../../utils/pluralize';

/** An option of a reminder select; `value` is an interval in seconds or a channel. */
export interface ReminderOption {
  text: string;
  value: string;
}

/** The user can't add another reminder once there are this many. */
export const MAX_REMINDERS_COUNT = 5;

/** Seconds. */
export const defaultTimeIntervals = {
  IN_THE_MOMENT: 0,
  IN_15_MINUTES: 15 * SEC_IN_MINUTE,
  IN_30_MINUTES: 30 * SEC_IN_MINUTE,
  IN_1_HOUR: SEC_IN_HOUR,
  IN_1_DAY: SEC_IN_DAY,
  IN_1_WEEK: SEC_IN_WEEK,
} as const;

interface Unit {
  seconds: number;
  toText(count: number): string;
}

const makeUnit = (seconds: number, one: string, few: string, many: string): Unit => ({
  seconds,
  toText: (count) => `${count} ${pluralize(count, one, few, many)}`,
});

/** From largest to smallest. */
const units: readonly Unit[] = [
  makeUnit(SEC_IN_WEEK, 'неделю', 'недели', 'недель'),
  makeUnit(SEC_IN_DAY, 'день', 'дня', 'дней'),
  makeUnit(SEC_IN_HOUR, 'час', 'часа', 'часов'),
  { seconds: SEC_IN_MINUTE, toText: (count) => `${count} мин.` },
];

/** "за 1 час 30 мин.": the interval in the largest unit that fits, and the rest in the next smaller unit. */
export function getOptionText(seconds: number): string {
  if (seconds === 0) return 'в момент события';
  const reached = units.findIndex((unit) => seconds >= unit.seconds);
  const index = reached === -1 ? units.length - 1 : reached;
  const [unit, smaller] = [units[index]!, units[index + 1]];
  const rest = seconds % unit.seconds;
  const text = `за ${unit.toText(Math.floor(seconds / unit.seconds))}`;
  return smaller && rest ? `${text} ${smaller.toText(Math.floor(rest / smaller.seconds))}` : text;
}

const toIntervalOption = (interval: number): ReminderOption => ({
  text: getOptionText(interval),
  value: String(interval),
});

export const defaultIntervalOptions: readonly ReminderOption[] =
  Object.values(defaultTimeIntervals).map(toIntervalOption);

/** Returns the standard intervals and those of the given reminders, shortest first. */
export function getNewOptions(reminders: readonly Pick<ReminderRecord, 'interval'>[]): ReminderOption[] {
  const intervals = [...reminders.map(({ interval }) => interval), ...Object.values(defaultTimeIntervals)];
  return [...new Set(intervals)].sort((one, other) => one - other).map(toIntervalOption);
}

interface ShownTypes {
  showKonvo: boolean;
  showSMS: boolean;
  showPush: boolean;
  showNotify: boolean;
}

/** Returns the channels available to the user. E-mail is always available. */
export function getTypeOptions({ showKonvo, showSMS, showPush, showNotify }: ShownTypes): ReminderOption[] {
  const types: [isShown: boolean, value: ReminderType, text: string][] = [
    [true, ReminderType.email, 'Почта'],
    [showKonvo, ReminderType.konvo, 'Orvel Teams'],
    [showSMS, ReminderType.sms, 'СМС'],
    [showPush, ReminderType.push, 'Приложение Quillon'],
    [showNotify, ReminderType.notify, 'Интерфейс'],
  ];
  return types.filter(([isShown]) => isShown).map(([, value, text]) => ({ text, value }));
}
