import { AttendeeStatus } from '@quillon/calendar-api';
import { enumMember } from '../../utils/enumMember';
import { OpenEventSource } from './enums';

type Params = Readonly<Record<string, string | boolean | undefined>>;

export interface OpenEventPayload {
  uid: string;
  calendar: string;
  recurrenceId?: string;
  /** The response to the invitation, to be sent right away. */
  reactStatus?: AttendeeStatus;
  openSource?: OpenEventSource;
  [name: string]: string | boolean | undefined;
}

const NO_RECURRENCE: readonly unknown[] = ['', 'null', 'undefined'];

/** Parses the query parameters of an event URL. Throws if the event or its calendar is missing. */
export function getOpenEventPayload(queryParams: Params): OpenEventPayload {
  const { uid, calendar, recurrenceId, reactStatus, openSource } = queryParams;
  if (!uid || !calendar) {
    throw new Error('Incorrect open event action params');
  }
  return {
    ...queryParams,
    uid: String(uid),
    calendar: String(calendar),
    recurrenceId:
      recurrenceId === undefined || NO_RECURRENCE.includes(recurrenceId) ? undefined : String(recurrenceId),
    reactStatus: enumMember(AttendeeStatus, String(reactStatus).toUpperCase()),
    openSource: enumMember(OpenEventSource, openSource),
  };
}
