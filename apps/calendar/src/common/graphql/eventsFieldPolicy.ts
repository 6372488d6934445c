import type { FieldFunctionOptions, FieldPolicy, Reference } from '@apollo/client/cache';
import { AttendeeStatus, type TimeInput } from '@quillon/calendar-api';
import { isSameDay } from 'date-fns';
import { uniqBy } from 'es-toolkit';
import type { Logger } from '../logger/Logger';
import { eventInterval } from './eventInterval';

type ReadOptions = Pick<FieldFunctionOptions, 'args' | 'readField'>;

const isValid = (start: number, end: number): boolean => start <= end;

/**
 * Whether a stored event overlaps the queried interval. Adjacent intervals don't overlap, but a zero-length event
 * belongs to the interval that starts at the same time.
 */
export function inInterval(event: Reference, { args, readField }: ReadOptions, logger?: Logger): boolean {
  const input: { from?: TimeInput; to?: TimeInput } = args ?? {};
  if (!input.from || !input.to) return true;

  const from = readField<Date>('from', event);
  const to = readField<Date>('to', event);
  if (!from || !to) return false;

  const [start, end] = eventInterval(from, to, Boolean(readField('fullDay', event)));
  const [inputStart, inputEnd] = [new Date(input.from).getTime(), new Date(input.to).getTime()];
  // Invalid dates fail this check too, because any comparison with NaN is false.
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
 * All ranges share one stored list. A response replaces the whole list, or only the events of that day if it covers a
 * single day. A read returns the events that overlap its range, except deleted and declined ones.
 */
export const eventsFieldPolicy = (logger?: Logger): FieldPolicy<readonly Reference[]> => ({
  keyArgs: false,
  merge(stored, response, options) {
    // The server may respond with null instead of an empty list.
    const incoming = response ?? [];
    if (!stored || !isSameDay(options.args?.from, options.args?.to)) return incoming;
    const incomingRefs = new Set(incoming.map(({ __ref }) => __ref));
    const staying = stored.filter((event) => incomingRefs.has(event.__ref) || !inInterval(event, options));
    // Keeps the order of the stored events, so that an unchanged list is recognized and costs no time.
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
