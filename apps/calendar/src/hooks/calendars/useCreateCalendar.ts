import { useMutation } from '@apollo/client/react';
import {
  type CalendarAttendeeInput,
  type CalendarInput,
  type CreateCalendarData,
  CreateCalendarMutation,
  type Person,
} from '@quillon/calendar-api';
import { useCallback } from 'react';
import { getCreateCalendarAttendeesErrorHandler } from './calendarErrors';

/** A calendar to be created. The members' names are for the error that tells who was not added. */
export interface NewCalendar extends Omit<CalendarInput, 'attendees'> {
  attendees?: (CalendarAttendeeInput & Person)[];
}

/** Creates calendars. A promise that rejects with `extraInfo` means: created, but not shared with everybody. */
export function useCreateCalendar(
  options?: useMutation.Options<CreateCalendarData, { input: CalendarInput }>,
) {
  const [mutate, { loading }] = useMutation(CreateCalendarMutation, { ...options, errorPolicy: 'all' });

  const createCalendar = useCallback(
    async (calendar: NewCalendar) => {
      const attendees = calendar.attendees?.map(({ email, access }) => ({ email, access }));
      const answer = await mutate({ variables: { input: { ...calendar, attendees } } });
      return getCreateCalendarAttendeesErrorHandler(calendar)(answer);
    },
    [mutate],
  );

  return { createCalendar, loading };
}
