import type { UID } from '@quillon/calendar-api';
import { buildCalendarUpdate } from './buildCalendarUpdate';
import { getEditCalendarAttendeesErrorHandler } from './calendarErrors';
import type { CalendarFormState } from './getEditCalendarFormState';
import { type CalendarChangeOptions, useCalendarMutation } from './useCalendarMutation';

/**
 * Saves the changes of a calendar and, with `enableAttendees`, of its members in one request. If the promise rejects
 * with `extraInfo`, the changes were saved, but some members were not added.
 */
export function useUpdateCalendarWithAttendees(enableAttendees: boolean, options?: CalendarChangeOptions) {
  const { mutate, loading } = useCalendarMutation(options);

  const updateCalendar = async (uid: UID, oldCalendar: CalendarFormState, newCalendar: CalendarFormState) => {
    const { attendees } = enableAttendees ? newCalendar : oldCalendar;
    const update = buildCalendarUpdate(uid, oldCalendar, { ...newCalendar, attendees });
    if (!update) return null;
    const { mutation, variables, attendeesToAdd } = update;
    const result = await mutate({ mutation, variables, errorPolicy: 'all' });
    return getEditCalendarAttendeesErrorHandler(attendeesToAdd)(result);
  };

  return { updateCalendar, loading };
}
