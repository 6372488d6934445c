/*
 * Defines the actions through which a form's reminder list is changed. Requests to change, add or
 * set reminders are handled by the epics, which end in `setRemindersSucceeded`, and it is that
 * action which puts the list into the state. `setEditReminders` skips this path: the reducer
 * stores its data directly, and the handler that updates the legacy form does not run.
 */
import type { ReminderRecord, ReminderType } from '@quillon/calendar-api';
import { createAction } from '../../utils/actions';

export interface FormReminder extends ReminderRecord {
  /** Whether the time of the reminder had already passed when the list was created. */
  isPast: boolean;
}

/**
 * `index` is a position in the current list, and one outside it changes no reminder.
 */
interface ReminderChange {
  index: number;
  type: ReminderType;
  /** The interval in seconds, which is a string in the interval options. */
  value: number | string;
}

export enum ERemindersActions {
  CHANGE_REMINDERS = '@form/reminders/CHANGE_REMINDERS',
  ADD_NEW_REMINDER = '@form/reminders/ADD_NEW_REMINDER',
  SET_REMINDERS = '@form/reminders/SET_REMINDERS',
  SET_EDIT_REMINDERS = '@form/reminders/SET_EDIT_REMINDERS',
  SET_REMINDERS_SUCCEEDED = '@form/reminders/SET_REMINDERS_SUCCEEDED',
  REMINDERS_CHANGED = '@form/reminders/REMINDERS_CHANGED',
  SET_LOADING = '@form/reminders/SET_LOADING',
  /**
   * Its prefix differs from that of the other actions, so they can't be matched as a group by
   * prefix.
   */
  SET_DEFAULT_CALENDAR_REMINDERS = '@form/calendars/SET_DEFAULT_CALENDAR_REMINDERS',
}

const Types = ERemindersActions;

export const remindersActionCreators = {
  changeReminders: createAction(Types.CHANGE_REMINDERS, (change: ReminderChange) => change),
  addNewReminder: createAction(Types.ADD_NEW_REMINDER),
  setReminders: createAction(Types.SET_REMINDERS, (reminders: FormReminder[]) => reminders),
  setEditReminders: createAction(Types.SET_EDIT_REMINDERS, (edit: { data: FormReminder[] }) => edit),
  setRemindersSucceeded: createAction(
    Types.SET_REMINDERS_SUCCEEDED,
    (reminders: { from: Date; data: FormReminder[] }) => reminders,
  ),
  setRemindersChanged: createAction(Types.REMINDERS_CHANGED, (isChanged: boolean) => isChanged),
  setLoading: createAction(Types.SET_LOADING, (isLoading: boolean) => isLoading),
  setDefaultCalendarReminders: createAction(Types.SET_DEFAULT_CALENDAR_REMINDERS),
};
