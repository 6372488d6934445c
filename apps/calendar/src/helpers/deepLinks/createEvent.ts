import { type RecurrenceRule, type ReminderRecord, ReminderType } from '@quillon/calendar-api';
import { isEmailValid } from '@quillon/korble/components/AutoComplete/isEmailValid';
import { addHours, startOfHour } from 'date-fns';
import { enumMember } from '../../utils/enumMember';
import { isValidTypedArray } from '../../utils/isValidTypedArray';
import { parseDate } from '../../utils/parseDate';
import { isStoredDay, toFullDayEnd, toLocalDay } from '../events/fullDay';
import { isValidRecurrence } from '../recurrence/rule';
import { AutoFocusField, CreateEventSource } from './enums';
import { isOn } from './touchQueryParams';
import { omitNullish, toParamText } from './url';

type Params = Readonly<Record<string, string | boolean | undefined>>;

/** Initial values of the creation form. Other query parameters are passed through unchanged. */
export interface CreateEventPayload {
  title?: string;
  description?: string;
  location?: string;
  call?: string;
  from: Date;
  to: Date;
  fullDay: boolean;
  emails?: string[];
  recurrence?: RecurrenceRule;
  reminders?: ReminderRecord[];
  createSource?: CreateEventSource;
  focus?: AutoFocusField;
  /** Whether a date, the recurrence rule or the reminders were invalid, and have been replaced with the default. */
  queryParseError: boolean;
  [name: string]: unknown;
}

export const isValidReminder = (value: unknown): value is ReminderRecord => {
  const { type, interval } = (value ?? {}) as Partial<Record<string, unknown>>;
  return enumMember(ReminderType, type) !== undefined && typeof interval === 'number';
};

const isReminderList = (value: unknown) => isValidTypedArray(value, isValidReminder);

function parseJson<T>(text: string, isValid: (value: unknown) => value is T): T | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return isValid(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** Splits only at commas: a space can be an unencoded "+" inside an e-mail. */
const readEmails = (text: string): string[] => [
  ...new Set(
    text
      .split(',')
      .map((email) => email.trim().toLowerCase())
      .filter(isEmailValid),
  ),
];

/** Parses the query parameters of the creation page. Never throws, but sets `queryParseError`. */
export function getCreateEventPayload(queryParams: Params): CreateEventPayload {
  let queryParseError = false;
  /** Returns the parsed parameter, or undefined if it is missing or invalid. */
  const read = <T>(name: string, parse: (text: string) => T | undefined): T | undefined => {
    const text = queryParams[name];
    if (text === undefined) {
      return undefined;
    }
    const value = parse(String(text));
    queryParseError ||= value === undefined;
    return value;
  };

  const fullDay = isOn(queryParams.fullDay);
  const parseTime = (text: string) => {
    const date = parseDate(text);
    // A date without a time is read as 00:00 UTC, which west of UTC is still the day before.
    return date && fullDay && isStoredDay(date) ? toLocalDay(date) : date;
  };
  const from = read('from', parseTime) ?? addHours(startOfHour(new Date()), 1);
  const to =
    read('to', (text) => {
      const date = parseTime(text);
      return date && date >= from ? date : undefined;
    }) ?? (fullDay ? from : addHours(from, 1));

  return {
    ...queryParams,
    fullDay,
    from,
    to: fullDay ? toFullDayEnd(to) : to,
    emails: queryParams.emails ? readEmails(String(queryParams.emails)) : undefined,
    createSource: enumMember(CreateEventSource, queryParams.createSource),
    focus: enumMember(AutoFocusField, queryParams.focus),
    recurrence: read('recurrence', (text) => parseJson(text, isValidRecurrence)),
    reminders: read('reminders', (text) => parseJson(text, isReminderList)),
    queryParseError,
  };
}

/** The parameters that make the creation page open with the given values. */
export function getCreateEventQueryParams(params: object) {
  const { fullDay, from, to, emails, recurrence, reminders }: Partial<Record<string, unknown>> = {
    ...params,
  };
  return omitNullish({
    ...params,
    fullDay: isOn(String(fullDay)) ? 'true' : undefined,
    from: toParamText(from),
    to: toParamText(to),
    emails: Array.isArray(emails) ? emails.join(',') : emails,
    recurrence: toParamText(recurrence),
    reminders: toParamText(reminders),
  });
}
