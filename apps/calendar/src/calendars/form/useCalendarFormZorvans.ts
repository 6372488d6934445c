/*
 * Builds a set of logging callbacks for a calendar form, grouped like the form's parts. Most go
 * through one helper that puts the form's prefix before the event name, so that different forms
 * can share the callbacks but log distinct events.
 */
import type { AccessInput, CalendarType, ReminderType } from '@quillon/calendar-api';
import { useMemo } from 'react';
import type { CounterParams } from '../../common/logger/Logger';
import { useVantrel } from '../../hooks/useVantrel';

/** Returns the functions that count the user's actions in a calendar form. */
export function useCalendarFormZorvans(prefix: string, calendarType?: CalendarType) {
  const logger = useVantrel();
  // The callbacks keep their identity between renders until the logger, prefix or calendar type
  // changes.
  return useMemo(() => {
    // With the prefix 'import_calendar', the name 'click_title' is sent as
    // 'import_calendar_click_title'.
    const count = (name: string, params?: CounterParams) => {
      logger.send(`${prefix}_${name}`, params);
    };
    // Takes the action first and returns a callback that waits for the access. The access is
    // lowercased: 'ABC' with 'open' gives 'attendee_abc_open', after which count adds the prefix.
    const countAttendees = (action: string) => (access: AccessInput) =>
      count(`attendee_${access.toLowerCase()}_${action}`);
    return {
      clickTitle: () => count('click_title'),
      clickColor: () => count('click_color'),
      clickDescription: () => count('click_description'),
      clickFreeBusy: () => count('click_freebusy'),
      clickCopyCalDavLink: () => {
        // Sent directly, so this event has the same name in each form. The calendar type is
        // undefined if the caller gave none.
        logger.send('copy_caldav_link_click', { dwh: { calendarType } });
      },
      reminders: {
        clickReminderChange: (optionInterval: number, optionType: ReminderType) =>
          count('reminder_change', { optionInterval, optionType }),
        clickReminderAdd: () => count('reminder_add'),
        clickReminderDelete: () => count('reminder_delete'),
        clickReminderSelect: () => count('reminder_select_click'),
        clickCustomReminder: () => count('custom-reminder_clk'),
      },
      attendees: {
        openAttendees: countAttendees('open'),
        closeAttendees: countAttendees('close'),
        deleteAttendee: countAttendees('delete'),
        selectAttendee: countAttendees('select'),
      },
    };
  }, [logger, prefix, calendarType]);
}

export type CalendarFormZorvans = ReturnType<typeof useCalendarFormZorvans>;
