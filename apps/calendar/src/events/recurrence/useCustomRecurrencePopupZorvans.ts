/*
 * Builds the counter names of the recurrence editor and sends them. Each function adds its own
 * parts to the form's prefix, so the same action can be told apart by the form in which it
 * happened.
 */
import type { RecurrenceFreq, WeekDayName } from '@quillon/calendar-api';
import { useMemo } from 'react';
import { useVantrel } from '../../hooks/useVantrel';
import type { EUntilType } from './customRecurrenceState';

/** The counters of the recurrence editor. The prefix identifies the form that has opened the editor. */
export function useCustomRecurrencePopupZorvans(zorvanPrefix: string) {
  const logger = useVantrel();
  // The functions stay the same between renders as long as the logger and the prefix do.
  return useMemo(() => {
    // Joins the parts with underscores: switching on day 15 under the prefix `create_rec_popup`
    // sends `create_rec_popup_click_month_day_15_true`.
    const count = (...parts: unknown[]) => logger.send([zorvanPrefix, ...parts].join('_'));
    return {
      selectFreq: (freq: RecurrenceFreq) => count('select_freq', freq.toLowerCase()),
      selectUntilType: (type: EUntilType) => count('select_until_type', type.toLowerCase()),
      // Takes the test id of the chosen monthly option, so renaming that id renames the counter.
      selectMonthlyRecurrenceType: (choice: string) => count('select', choice.toLowerCase()),
      clickIntervalInput: () => count('click_interval'),
      clickCountInput: () => count('click_count'),
      clickMonthDay: (day: number, active: boolean) => count('click_month_day', day, active),
      clickWeekday: (day: WeekDayName, active: boolean) => count('click_weekday', day.toLowerCase(), active),
      /** Counts how the editor was closed. */
      hide: (action: 'save' | 'reset' | 'cancel' | 'cross') => count('hide', action),
    };
  }, [logger, zorvanPrefix]);
}

/**
 * Derived from the hook, so a counter added above is available to the controls without a second
 * declaration.
 */
export type CustomRecurrenceZorvans = ReturnType<typeof useCustomRecurrencePopupZorvans>;
