/*
 * Holds the list logic of the reminders editor as action creators and a pure reducer. Changes
 * return a new array and leave the old one intact, so React notices them and the caller can hand
 * the result on.
 */
import type { ReminderRecord } from '@quillon/calendar-api';

export enum ERemindersActions {
  ADD_REMINDER = '@reminders/ADD_REMINDER',
  DELETE_REMINDER = '@reminders/DELETE_REMINDER',
  CHANGE_REMINDER = '@reminders/CHANGE_REMINDER',
  SET_REMINDERS = '@reminders/SET_REMINDERS',
}

/** Reminders have no ids, so they are identified by their index. */
export const remindersActions = {
  addReminder: (payload: ReminderRecord) => ({ type: ERemindersActions.ADD_REMINDER, payload }) as const,
  changeReminder: (payload: { index: number; reminder: ReminderRecord }) =>
    ({ type: ERemindersActions.CHANGE_REMINDER, payload }) as const,
  deleteReminder: (payload: number) => ({ type: ERemindersActions.DELETE_REMINDER, payload }) as const,
  setReminders: (payload: ReminderRecord[]) => ({ type: ERemindersActions.SET_REMINDERS, payload }) as const,
};

/**
 * Derived from the creators, whose `as const` keeps each `type` literal. This lets the switch
 * below narrow `payload`.
 */
export type RemindersAction = ReturnType<(typeof remindersActions)[keyof typeof remindersActions]>;

export function remindersReducer(reminders: ReminderRecord[], action: RemindersAction): ReminderRecord[] {
  switch (action.type) {
    case ERemindersActions.ADD_REMINDER:
      return [...reminders, action.payload];
    case ERemindersActions.DELETE_REMINDER:
      // Later reminders move up by one, so indexes taken before a deletion must not be reused. An
      // index out of range removes nothing.
      return reminders.filter((_, index) => index !== action.payload);
    case ERemindersActions.CHANGE_REMINDER: {
      const { index, reminder } = action.payload;
      // An index out of range changes nothing, but still yields a new array.
      return reminders.map((other, otherIndex) => (otherIndex === index ? reminder : other));
    }
    case ERemindersActions.SET_REMINDERS:
      return action.payload;
    default:
      return reminders;
  }
}
