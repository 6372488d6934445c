import {
  type ReminderRecord,
  type ReminderType,
  SEC_IN_DAY,
  SEC_IN_HOUR,
  SEC_IN_MINUTE,
  SEC_IN_WEEK,
} from '@quillon/calendar-api';

export enum EReminderUnit {
  MINUTES = 'minutes',
  HOURS = 'hours',
  DAYS = 'days',
  WEEKS = 'weeks',
}

export const secondsIn: Readonly<Record<EReminderUnit, number>> = {
  [EReminderUnit.MINUTES]: SEC_IN_MINUTE,
  [EReminderUnit.HOURS]: SEC_IN_HOUR,
  [EReminderUnit.DAYS]: SEC_IN_DAY,
  [EReminderUnit.WEEKS]: SEC_IN_WEEK,
};

export interface UnitReminder {
  /** How many units before the start; can be a fraction. */
  interval: number;
  type: ReminderType;
  unit: EReminderUnit;
}

function getUnit(seconds: number): EReminderUnit {
  if (seconds < SEC_IN_HOUR) return EReminderUnit.MINUTES;
  if (seconds < SEC_IN_DAY) return EReminderUnit.HOURS;
  return seconds < SEC_IN_WEEK ? EReminderUnit.DAYS : EReminderUnit.WEEKS;
}

/** Converts intervals from seconds to the largest unit that fits, as the legacy front end expects. */
export const parseReminders = (reminders: readonly ReminderRecord[]): UnitReminder[] =>
  reminders.map(({ interval, type }) => {
    const unit = getUnit(interval);
    return { interval: interval / secondsIn[unit], type, unit };
  });
