import {
  type AttendeeInput,
  type EventURI,
  LOCATION_FRAGMENT_INLINE,
  ORGANIZER_FRAGMENT_INLINE,
  RecurrenceRange,
  type ReminderRecord,
  type UID,
  type UpdateEventInput,
} from '@quillon/calendar-api';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { getAttendeeMutations } from './getAttendeeMutations';

const VARIABLE_TYPES = {
  uri: 'EventURI!',
  oldUri: 'EventURI!',
  newUID: 'UID!',
  recurrenceRange: 'RecurrenceRange',
  event: 'UpdateEventInput!',
  remindersInput: 'UpdateRemindersInput!',
  calendarInput: 'MoveEventToCalendarInput!',
  recurrenceInput: 'UpdateEventRecurrenceInput!',
};

type Variable = keyof typeof VARIABLE_TYPES;

interface Step {
  fields: string;
  variables: Variable[];
}

const ADDRESS = '{ uid recurrenceID calendar { uid } }';

/** These steps separate the occurrences to change from their series: as an exception, or as a new series. */
const OVERRIDE: Step = { fields: `override: createOverride(uri: $uri) ${ADDRESS}`, variables: ['uri'] };
const SPLIT: Step = {
  fields: `split: splitFromFollowing(uri: $oldUri, newUID: $newUID) ${ADDRESS}`,
  variables: ['oldUri', 'newUID'],
};

const REMINDERS: Step = {
  fields: 'reminders: updateReminders(input: $remindersInput) { type interval }',
  variables: ['remindersInput'],
};
const EVENT: Step = {
  fields: `event: updateEvent(uri: $uri, recurrenceRange: $recurrenceRange, event: $event) {
    uid title from to fullDay recurrenceID status call description calendar { uid }
    ${LOCATION_FRAGMENT_INLINE}
    ${ORGANIZER_FRAGMENT_INLINE}
  }`,
  variables: ['uri', 'recurrenceRange', 'event'],
};
const RECURRENCE: Step = {
  fields: `recurrence: updateEventRecurrence(uri: $uri, input: $recurrenceInput) ${ADDRESS}`,
  variables: ['uri', 'recurrenceInput'],
};
const CALENDAR: Step = {
  fields: `calendar: moveEventToCalendar(input: $calendarInput) ${ADDRESS}`,
  variables: ['calendarInput'],
};

export interface EventChanges {
  uri: EventURI;
  /** The attendees after the change, without the organizer. */
  attendees?: readonly AttendeeInput[];
  /** The attendees before the change, without the organizer. */
  attendeesCache: readonly AttendeeInput[];
  deletedAttendees: readonly string[];
  reminders?: readonly ReminderRecord[];
  newCalendar?: UID;
  /** If null, the event stops repeating. */
  recurrence?: RecurrenceRule | null;
  event?: UpdateEventInput;
  recurrenceRange?: RecurrenceRange | null;
}

/** Whether a change splits off the occurrence and all following ones as a new series. */
export const isSplit = ({ uri, recurrenceRange }: Pick<EventChanges, 'uri' | 'recurrenceRange'>): boolean =>
  Boolean(uri.recurrenceID) && recurrenceRange === RecurrenceRange.FOLLOWING;

/**
 * Builds one mutation for all changes of an event. Returns null if there are none. The back end processes the fields in
 * order: a split comes before the changes of the new series, and the move to another calendar comes after all fields
 * that need the event's address.
 */
export function getUpdateEventMutationString(changes: EventChanges): string | null {
  const { uri, attendees = [], deletedAttendees, attendeesCache, recurrenceRange } = changes;
  const splits = isSplit(changes);
  const attendeeFields = getAttendeeMutations(
    attendees,
    deletedAttendees,
    attendeesCache,
    splits ? RecurrenceRange.ALL : recurrenceRange,
  );
  const steps = [
    attendeeFields && ({ fields: attendeeFields, variables: ['uri'] } satisfies Step),
    changes.reminders && REMINDERS,
    changes.event && EVENT,
    changes.recurrence !== undefined && RECURRENCE,
    changes.newCalendar && CALENDAR,
  ].filter((step): step is Step => Boolean(step));
  if (steps.length === 0) return null;

  if (splits) steps.unshift(SPLIT);
  else if (uri.recurrenceID && recurrenceRange === RecurrenceRange.ONE) steps.unshift(OVERRIDE);

  const used = new Set(steps.flatMap(({ variables }) => variables));
  const declarations = Object.entries(VARIABLE_TYPES)
    .filter(([name]) => used.has(name as Variable))
    .map(([name, type]) => `$${name}: ${type}`);
  return `mutation UpdateEvent(${declarations.join(', ')}) {
  ${steps.map(({ fields }) => fields).join('\n  ')}
}`;
}
