import type { FieldFunctionOptions, Reference } from '@apollo/client/cache';
import { relayStylePagination } from '@apollo/client/utilities';
import { parseDateTime } from '@quillon/calendar-api';
import { EVENT_TITLE_PLACEHOLDER } from '../../helpers/titlePlaceholders';
import type { Logger } from '../logger/Logger';
import { defaultUser } from '../user/defaultUser';
import { toFullDayBound } from './eventInterval';
import { eventKey } from './eventKey';
import { eventsFieldPolicy } from './eventsFieldPolicy';
import { defaultApolloLocalState } from './localState';
import { mergeFields } from './mergeFields';
import { PersistentCache } from './PersistentCache';

const readTime = (text: string | undefined, { readField }: FieldFunctionOptions): Date => {
  const date = parseDateTime(text ?? '');
  return readField('fullDay') ? toFullDayBound(date) : date;
};

/** Components handle empty lists and strings, but not null. */
const readNullAs = (empty: unknown) => (stored: unknown) => (stored === null ? empty : stored);
const toList = readNullAs([]);
const toText = readNullAs('');

/** Resolves a query for a single event to the event that a list has already stored. */
function readEvent(
  stored: Reference | undefined,
  { args, canRead, isReference, toReference }: FieldFunctionOptions,
) {
  if (isReference(stored) && canRead(stored)) return stored;
  return toReference(
    eventKey({ uid: args?.eventUID, recurrenceID: args?.recurrentID, calendar: { uid: args?.calendarUID } }),
  );
}

/** Creates the cache with its type policies. Events with invalid times are reported to the logger. */
export const initCache = (logger?: Logger): PersistentCache =>
  new PersistentCache({
    typePolicies: {
      Event: {
        // An event without a UID isn't normalized, but stored inside the object that contains it.
        keyFields: ({ uid, recurrenceID, calendar }, { readField }) =>
          typeof uid === 'string' &&
          eventKey({
            uid,
            recurrenceID: recurrenceID as string | null,
            // The calendar may already be normalized, with only a reference left here.
            calendar: calendar ? { uid: readField<string>('uid', calendar as Reference) } : null,
          }),
        fields: {
          title: (title: string | undefined) => title || EVENT_TITLE_PLACEHOLDER,
          from: readTime,
          to: readTime,
          attendeesConnection: relayStylePagination(),
          location: { merge: mergeFields },
          description: toText,
          reminders: toList,
        },
      },
      EventLocation: { fields: { description: toText } },
      Calendar: {
        keyFields: ['uid'],
        fields: { title: toText, description: toText, attendees: toList, reminders: toList },
      },
      User: {
        fields: {
          name: toText,
          features: toList,
          workingDays: toList,
          workingTime: readNullAs(defaultUser.workingTime),
          timezone: readNullAs(defaultUser.timezone),
        },
      },
      Query: {
        fields: {
          event: readEvent,
          events: eventsFieldPolicy(logger),
          user: { merge: mergeFields },
          // Two queries fetch the inbox. One of them polls a single field every 30 seconds.
          inbox: { merge: mergeFields },
          activeCalendarUid: (uid: string | null = defaultApolloLocalState.activeCalendarUid) => uid,
          updatedEventIntervals: (intervals = defaultApolloLocalState.updatedEventIntervals) => intervals,
        },
      },
    },
  });
