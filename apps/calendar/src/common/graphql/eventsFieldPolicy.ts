import type { FieldFunctionOptions, FieldPolicy, Reference } from '@apollo/client/cache';
import { AttendeeStatus, type TimeInput } from '@quillon/calendar-api';
import { isSameDay } from 'date-fns';
import { uniqBy } from 'es-toolkit';
import type { Logger } from '../logger/Logger';
import { eventInterval } from './eventInterval';

type ReadOptions = Pick<FieldFunctionOptions, 'args' | 'readField'>;

const isValid = (start: number, end: number): boolean => start <= end;

/**
 * Whether a stored event overlaps the interval that the query asks for. Intervals that only touch do not, but an event
 * without length belongs to the interval that it begins with.
 */
export function inInterval(event: Reference, { args, readField }: ReadOptions, logger?: Logger): boolean {
  const input: { from?: TimeInput; to?: TimeInput } = args ?? {};
  if (!input.from || !input.to) return true;

  const from = readField<Date>('from', event);
  const to = readField<Date>('to', event);
  if (!from || !to) return false;

  const [start, end] = eventInterval(from, to, Boolean(readField('fullDay', event)));
  const [inputStart, inputEnd] = [new Date(input.from).getTime(), new Date(input.to).getTime()];
  // Comparisons with a date that is none are false.
  if (isValid(start, end) && isValid(inputStart, inputEnd)) {
    return start < inputEnd && (inputStart < end || inputStart === start);
  }

  logger?.sendImmediately('cache_error_interval', {
    rlog: 'cache_error_interval',
    rlog_message: { event_ref: event, input_from: input.from, input_to: input.to },
  });
  return false;
}

/**
 * One stored list serves every range: each answer replaces it, but one for a single day only the events of that day. A
 * read gives those that overlap the range of the read and are neither deleted nor declined.
 */
export const eventsFieldPolicy = (logger?: Logger): FieldPolicy<readonly Reference[]> => ({
  keyArgs: false,
  merge(stored, incoming, options) {
    if (!stored || !isSameDay(options.args?.from, options.args?.to)) return incoming;
    const brought = new Set(incoming.map(({ __ref }) => __ref));
    const staying = stored.filter((event) => brought.has(event.__ref) || !inInterval(event, options));
    // What stays keeps its place: a list that is still the same costs no time.
    return uniqBy([...staying, ...incoming], ({ __ref }) => __ref);
  },
  read: (stored, options) =>
    stored?.filter(
      (event) =>
        inInterval(event, options, logger) &&
        !options.readField('isDeleted', event) &&
        options.readField('status', event) !== AttendeeStatus.DECLINED,
    ),
});
