import {
  type CalendarAttendeeInput,
  type CalendarInput,
  CreateCalendarMutation,
  type Person,
} from '@quillon/calendar-api';
import { getCreateCalendarAttendeesErrorHandler } from './calendarErrors';
import { type CalendarChangeOptions, useCalendarMutation } from './useCalendarMutation';

/** A calendar to be created. The members' names are only used in the error that lists those who were not added. */
export interface NewCalendar extends Omit<CalendarInput, 'attendees'> {
  attendees?: (CalendarAttendeeInput & Person)[];
}

/** Creates calendars. If the promise rejects with `extraInfo`, the calendar was created, but without some members. */
export function useCreateCalendar(options?: CalendarChangeOptions) {
  const { mutate, loading } = useCalendarMutation(options);

  const createCalendar = async (calendar: NewCalendar) => {
    const attendees = calendar.attendees?.map(({ email, access }) => ({ email, access }));
    const result = await mutate({
      mutation: CreateCalendarMutation,
      variables: { input: { ...calendar, attendees } },
      errorPolicy: 'all',
    });
    return getCreateCalendarAttendeesErrorHandler(calendar)(result);
  };

  return { createCalendar, loading };
}
