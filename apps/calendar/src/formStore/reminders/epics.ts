/*
 * Keeps a form's reminders in step with its calendar, its start date and the user's edits. Four of
 * the handlers just work out a new list and emit `setReminders`; the fifth takes that action,
 * passes the list to the legacy form and has it stored with `setRemindersSucceeded`. They read the
 * state when an action arrives, so they work on whichever form is current at that moment.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import { filter, map, mergeMap, of, withLatestFrom } from 'rxjs';
import { Feature } from '../../common/user/features';
import { defaultReminders } from '../../helpers/reminders/defaultReminders';
import { filterNotify } from '../../helpers/reminders/filterNotify';
import { LegacyBrendleFields } from '../../services/LegacyBrendleFields';
import { isActionOf } from '../../utils/actions';
import { calendarsActionCreators } from '../calendarChoice/actions';
import { combineHandlers } from '../combineHandlers';
import { dateActionCreators } from '../date/actions';
import { getEventDates } from '../date/shownDates';
import type { StoreHandler } from '../StoreHandler';
import { getFormByType, isCreateForm, isEditForm } from '../selectors';
import { remindersActionCreators as creators, type FormReminder } from './actions';
import { getReminders, toFormReminder } from './getReminders';

const addNewReminder: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.addNewReminder)),
    map(() => {
      const { data } = getFormByType(states.value).reminders;
      // The new reminder repeats the last one, so intervals of [300] become [300, 300]. An empty
      // list starts with the first default.
      const reminder = data[data.length - 1] ?? (defaultReminders[0] as FormReminder);
      return creators.setReminders([...data, { ...reminder }]);
    }),
  );

/** Applies a list of reminders to the store's form and to the legacy front end's form. */
const setReminders: StoreHandler = (actions, states, { legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.setReminders)),
    mergeMap(({ payload: data }) => {
      legacyBrendleService.updateField({ field: LegacyBrendleFields.REMINDERS, value: data });
      const { from } = getFormByType(states.value).date.dateValues;
      // The list is stored before loading ends, because date changes are ignored while loading and
      // should find the new list afterwards.
      return of(creators.setRemindersSucceeded({ from, data }), creators.setLoading(false));
    }),
  );

const { setCalendarValue, setDefaultCalendar } = calendarsActionCreators;
const { NEEDS_ACTION } = AttendeeStatus;

/**
 * Sets the calendar's reminders, unless the user has changed the reminders or responded to the invitation. An opened
 * event keeps its own reminders, if it has any, until the user selects another calendar.
 */
const setActiveCalendarReminders: StoreHandler = (actions, states, { calendarsService, featuresService }) =>
  actions.pipe(
    filter((action) => {
      // Chosen anew for each action, since the current form can switch between two of them.
      // `setDefaultCalendarReminders` is accepted for either form.
      const setCalendar = isEditForm(states.value) ? setCalendarValue : setDefaultCalendar;
      return isActionOf(setCalendar, creators.setDefaultCalendarReminders)(action);
    }),
    filter(() => {
      const isOpen = isCreateForm(states.value) || states.value.edit.attendeeStatus === NEEDS_ACTION;
      return isOpen && !getFormByType(states.value).reminders.remindersChanged;
    }),
    withLatestFrom(calendarsService.editableCalendars, calendarsService.activeCalendar),
    map(([, calendars, activeUid]) => {
      // `withLatestFrom` drops an action that arrives before both calendar streams have emitted,
      // so the calendars and the active one are known here.
      const { from } = getEventDates(getFormByType(states.value));
      // An active calendar that is not found, or has no reminders, gives an empty list, which then
      // replaces the present reminders.
      const reminders = getReminders(calendars, activeUid, from);
      return creators.setReminders(filterNotify(reminders, featuresService.has(Feature.NOTIFY_REMINDERS)));
    }),
  );

const changeReminders: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.changeReminders)),
    map(({ payload: { index, type, value } }) => {
      const form = getFormByType(states.value);
      // A new interval moves the time of the reminder, so `isPast` has to be worked out again.
      // `Number` turns an option's '300' into 300.
      const change = (reminder: FormReminder) =>
        toFormReminder({ ...reminder, type, interval: Number(value) }, getEventDates(form).from);
      return creators.setReminders(
        form.reminders.data.map((reminder, position) => (position === index ? change(reminder) : reminder)),
      );
    }),
  );

/**
 * Recomputes `isPast` when the dates change and leaves the types and intervals alone. Changes
 * during loading are skipped.
 */
const setRemindersByDate: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(dateActionCreators.updateByDate)),
    filter(() => !getFormByType(states.value).reminders.isLoading),
    map(() => {
      const form = getFormByType(states.value);
      const { from } = getEventDates(form);
      return creators.setReminders(form.reminders.data.map((reminder) => toFormReminder(reminder, from)));
    }),
  );

/**
 * `setReminders` must stay among these, because the lists that the other handlers emit are not
 * stored without it.
 */
export const createEventRemindersEpic = combineHandlers(
  addNewReminder,
  setReminders,
  setActiveCalendarReminders,
  changeReminders,
  setRemindersByDate,
);
