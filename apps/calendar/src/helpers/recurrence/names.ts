/** The choices of a repetition: keys of options, test ids and ends of counter names. */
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

/** Test ids and counter names of the menus, the item that opens the custom editor included. */
export const RECURRENCE_DROPDOWN_OPTIONS_TYPES = { ...RecurrenceNamesType, CUSTOM: 'custom' } as const;

/** The frequency words of the older front end's rule. */
export enum LegacyRecurrenceNamesType {
  DAILY = 'daily',
  WEEKLY = 'weekly',
  MONTHLY = 'monthly',
  YEARLY = 'yearly',
}
