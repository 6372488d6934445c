/*
 * Provides the test ids of the agenda and the inbox, with functions for ids that depend on an
 * event.
 */
import type { AttendeeStatus } from '@quillon/calendar-api';
import { mapToAttendeeActionStatus } from '../attendeeStatus';

interface Row {
  title: string;
  eventStatus: AttendeeStatus;
}

export const AGENDA_TEST_IDS = {
  AGENDA_GRID: 'agenda-grid',
  INBOX_GRID: 'inbox-grid',
  EMPTY_STATE: 'empty_state',
  EMPTY_STUB: 'agenda-empty-stub',
  TEMPLATES_BUTTON: 'agenda-templates-button',
  INBOX_LINK: 'inbox-link',
  PAST_EVENT_BAR: 'agenda-past-event-bar-button',
  // Uses the mapped status, so the id can change when the user's answer does.
  ZEBRA: ({ title, eventStatus }: Row) => `zebra-${title}-${mapToAttendeeActionStatus(eventStatus)}`,
  INBOX: ({ title, eventStatus }: Row) => `inbox-${title}-${mapToAttendeeActionStatus(eventStatus)}`,
  // Built from the title alone, so full-day events with equal titles share an id.
  FULL_DAY: ({ title }: Pick<Row, 'title'>) => `agenda-fullday-event-${title}`,
};
