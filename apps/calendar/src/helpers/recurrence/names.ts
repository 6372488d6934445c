/** Kinds of recurrence, used as option keys, as test ids and in counters. */
export enum RecurrenceNamesType {
  NEVER = 'never',
  EVERYDAY = 'everyday',
  EVERYWEEK = 'everyweek',
  EVERYMONTH = 'everymonth',
  EVERYMONTHWEEKDAY = 'everymonthweekday',
  EVERYYEAR = 'everyyear',
  WEEKDAYS = 'weekdays',
  DAILYCUSTOM = 'dailycustom',
  WEEKLYDAILYCUSTOM = 'weeklydailycustom',
  WEEKDAYCUSTOM = 'weekdayscustom',
  WEEKLYCUSTOM = 'weeklycustom',
  EVERYMONTHCUSTOM = 'everymonthcustom',
  EVERYYEARCUSTOM = 'everyyearcustom',
}

/** Test ids of the recurrence menus, also used in counters. Includes the item that opens the custom editor. */
export const RECURRENCE_DROPDOWN_OPTIONS_TYPES = { ...RecurrenceNamesType, CUSTOM: 'custom' } as const;

/** Recurrence frequencies of the legacy front end. */
export enum LegacyRecurrenceNamesType {
  DAILY = 'daily',
  WEEKLY = 'weekly',
  MONTHLY = 'monthly',
  YEARLY = 'yearly',
}
