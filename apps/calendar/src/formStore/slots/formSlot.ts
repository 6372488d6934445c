/*
 * Holds the state of one event form as a set of small reducers, one for each part of the form,
 * combined into `formSlot`. Most parts store what an action carries, while the calendar, reminder
 * and recurrence parts derive their value from the payload or the previous state. `clearSaved`
 * empties what belongs to a single event, but leaves the calendars, the dates, the source, the
 * recurrence choices and the loading flags, so these need their own actions before the form is
 * used for another event. The reducers do no loading themselves; handlers dispatch the results.
 */
import type {
  EventLocation,
  EventSource,
  InviteMessageAttach,
  InviteMessageInfo,
} from '@quillon/calendar-api';
import { combineReducers } from 'redux';
import { attendees } from '../../helpers/attendees/attendeesReducer';
import { deletedAttendees } from '../../helpers/attendees/deletedAttendeesReducer';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { getDefaultLocation } from '../../helpers/eventForm/EventFormState';
import { FormSource } from '../../helpers/eventForm/FormSource';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import type { DateValues } from '../../helpers/events/prepareDateValues';
import type { TimeOption } from '../../helpers/events/timeOptions';
import { defaultRecurrence, type RecurrenceRule } from '../../helpers/recurrence/rule';
import {
  defaultIntervalOptions,
  getNewOptions,
  type ReminderOption,
} from '../../helpers/reminders/reminderOptions';
import { calendarsActionCreators, type StoreCalendarOption } from '../calendarChoice/actions';
import { callActionCreators } from '../call/actions';
import { dateActionCreators } from '../date/actions';
import type { ShownZone } from '../date/shownDates';
import { editActionCreators } from '../edit/actions';
import { recurrenceActionCreators, recurrenceOptionActionCreators } from '../recurrence/actions';
import {
  defaultRecurrenceOptions,
  getRecurrence,
  getRecurrenceOptionEdit,
  getRecurrenceOptions,
  isNever,
  type RecurrenceOption,
} from '../recurrence/options';
import { type FormReminder, remindersActionCreators } from '../reminders/actions';
import {
  setDescriptionInputValue,
  setLocationInputValue,
  setLocationWithGeo,
  setPhoneInputValue,
  setTitleInputValue,
} from '../texts/actions';
import { on, reduceBy, replace } from './reduceBy';

/**
 * A new part that belongs to one event has to handle this action itself, or its value stays in the
 * form after emptying.
 */
const { clearSaved } = formActionCreators;

/**
 * Stands for "no calendar" at first, and supplies the empty text and color for a calendar that is
 * known just by its uid.
 */
export const defaultCalendarOption: StoreCalendarOption = { text: '', value: '', color: '', isShared: false };

interface CalendarChoice {
  calendarsOptions: StoreCalendarOption[];
  /**
   * A whole option and not just its uid, so setting new `calendarsOptions` leaves the text and
   * color here as they were until a calendar is selected again.
   */
  selectedCalendarOption: StoreCalendarOption;
  isSelectShown: boolean;
  isLoading: boolean;
}

/**
 * `setCalendarValue` carries a uid and needs the options to be there already, whereas
 * `setDefaultCalendar` carries the complete option and works without them. Opening an event whose
 * calendar 'work' is not among the options selects { text: '', value: 'work', color: '', isShared:
 * false }, so the uid is kept even with nothing to show.
 */
const calendars = reduceBy<CalendarChoice>(
  {
    calendarsOptions: [],
    selectedCalendarOption: defaultCalendarOption,
    isSelectShown: false,
    isLoading: true,
  },
  on([calendarsActionCreators.setCalendarsOptions], (state, calendarsOptions) => ({
    ...state,
    calendarsOptions,
  })),
  on([calendarsActionCreators.setCalendarValue], (state, uid) => {
    const chosen = state.calendarsOptions.find(({ value }) => value === uid);
    // An unknown uid returns the same object, so the selection stays and nothing counts as
    // changed.
    return chosen ? { ...state, selectedCalendarOption: chosen } : state;
  }),
  on([calendarsActionCreators.setDefaultCalendar], (state, selectedCalendarOption) => ({
    ...state,
    selectedCalendarOption,
  })),
  // The event's calendar may be missing from the options, or they may be loaded later.
  on([editActionCreators.editRender], (state, { calendar }) => ({
    ...state,
    selectedCalendarOption: state.calendarsOptions.find(({ value }) => value === calendar) ?? {
      ...defaultCalendarOption,
      value: calendar,
    },
  })),
  on([calendarsActionCreators.setSelectShown], (state, isSelectShown) => ({ ...state, isSelectShown })),
  on([calendarsActionCreators.setLoading], (state, isLoading) => ({ ...state, isLoading })),
);

interface CallLink {
  stage: ECallStages;
  /**
   * Absent until a link is fetched or entered, and again after a new request, a failure or a
   * reset.
   */
  url?: string;
}

/**
 * The fetch, failure and reset cases build a new object without `url`, which is how an old link
 * disappears. `changeUrl` and `setStage` spread the state instead, so each changes its own field
 * and keeps the other.
 */
const call = reduceBy<CallLink>(
  { stage: ECallStages.DEFAULT },
  on([callActionCreators.fetch], () => ({ stage: ECallStages.FETCH })),
  on([callActionCreators.fetchSuccess], (_state, url) => ({ stage: ECallStages.COMPLETE, url })),
  on([callActionCreators.fetchFailed], () => ({ stage: ECallStages.ERROR })),
  on([callActionCreators.resetSuccess, clearSaved], () => ({ stage: ECallStages.DEFAULT })),
  on([callActionCreators.changeUrl], (state, url) => ({ ...state, url })),
  on([callActionCreators.setStage], (state, stage) => ({ ...state, stage })),
);

/**
 * Taken once, when the module is loaded, and shared as one `Date` object by the initial values
 * below. It must not be mutated, and it grows old until the real dates are set.
 */
const now = new Date();

/**
 * `setDateStore` and `setFullDayValue` replace the start, the end and the flag together, while
 * `setFullDay` changes just the flag. Of these parts, `clearSaved` resets `showDateTo` alone; the
 * others keep their values until they are set again.
 */
const date = combineReducers({
  dateValues: reduceBy<DateValues>(
    { from: now, to: now, fullDay: false },
    on([dateActionCreators.setDateStore, dateActionCreators.setFullDayValue], replace),
    on([dateActionCreators.setFullDay], (state, fullDay) => ({ ...state, fullDay })),
  ),
  zone: reduceBy<ShownZone>(null, on([dateActionCreators.setZone], replace)),
  dateToPlaceholder: reduceBy<Date>(now, on([dateActionCreators.setDateToPlaceholder], replace)),
  duration: reduceBy<number>(0, on([dateActionCreators.setDuration], replace)),
  optionsFrom: reduceBy<TimeOption[]>([], on([dateActionCreators.setOptionsFrom], replace)),
  optionsTo: reduceBy<TimeOption[]>([], on([dateActionCreators.setOptionsTo], replace)),
  showDateTo: reduceBy<boolean>(
    false,
    on([dateActionCreators.setShowDateTo], replace),
    on([clearSaved], () => false),
  ),
  inputFrom: reduceBy<string>('', on([dateActionCreators.setInputFrom], replace)),
  inputTo: reduceBy<string>('', on([dateActionCreators.setInputTo], replace)),
  isLoading: reduceBy<boolean>(true, on([dateActionCreators.setLoading], replace)),
});

const { setEditReminders, setRemindersSucceeded } = remindersActionCreators;

/**
 * The list changes on `setRemindersSucceeded`, not on the `setReminders` request before it. That
 * action also rebuilds the interval options from the same data, so a reminder's own interval can
 * be chosen; `setEditReminders` replaces the list and leaves the options. `remindersChanged` keeps
 * a calendar's reminders from replacing the user's, and emptying the form lifts that.
 */
const reminders = combineReducers({
  data: reduceBy<FormReminder[]>(
    [],
    on([setRemindersSucceeded, setEditReminders], (_state, { data }) => data),
    on([clearSaved], () => []),
  ),
  intervalOptions: reduceBy<readonly ReminderOption[]>(
    defaultIntervalOptions,
    on([setRemindersSucceeded], (_state, { data }) => getNewOptions(data)),
    on([clearSaved], () => defaultIntervalOptions),
  ),
  remindersChanged: reduceBy<boolean>(
    false,
    on([remindersActionCreators.setRemindersChanged], replace),
    on([clearSaved], () => false),
  ),
  isLoading: reduceBy<boolean>(true, on([remindersActionCreators.setLoading], replace)),
});

/**
 * `recurrenceEvent` carries a choice, which is turned into a rule for its start date, while
 * `recurrenceEdit` carries a finished rule.
 */
const recurrence = reduceBy<RecurrenceRule>(
  defaultRecurrence,
  on([recurrenceActionCreators.recurrenceEvent], (_state, choice) => getRecurrence(choice)),
  on([recurrenceActionCreators.recurrenceEdit], replace),
  on([recurrenceActionCreators.clearRecurence, clearSaved], () => defaultRecurrence),
);

/**
 * Starts empty and is not touched by `clearSaved`, so `clearRecurrenceOption` has to fill it
 * before an event's rule is added. That action copies the defaults, which keeps the shared list
 * out of the state. A new start date rebuilds the choices from the defaults, but the current ones
 * are passed along so that a series keeps its own choice, such as every second week, with the text
 * for the new day.
 */
const recurrenceOptions = reduceBy<RecurrenceOption[]>(
  [],
  on([recurrenceOptionActionCreators.recurrenceOption], (state, from) =>
    getRecurrenceOptions(defaultRecurrenceOptions, from, state),
  ),
  on([recurrenceOptionActionCreators.clearRecurrenceOption], () => [...defaultRecurrenceOptions]),
  on([recurrenceOptionActionCreators.recurrenceEditOption], (state, event) => {
    // Builds on the choices already in the state, so they should be fitted to the event's start
    // first.
    const options = getRecurrenceOptionEdit({ ...event, currentRecurrenceOptions: state });
    // A series can't be made a single event here.
    return event.recurrence.freq === 'never' ? options : options.filter((option) => !isNever(option));
  }),
);

/**
 * Typing a new description keeps the coordinates, while picking a place replaces both, so
 * coordinates of the earlier place don't remain.
 */
const location = reduceBy<EventLocation>(
  getDefaultLocation(),
  on([setLocationInputValue], (state, description) => ({ ...state, description })),
  on([setLocationWithGeo], (_state, { description, geo }) => ({ description, geo })),
  on([clearSaved], getDefaultLocation),
);

/**
 * `isDisabled` is a flag and not a count: after `submitForm` and `openControl`, one `closeControl`
 * is enough to enable the form. `setMessage` and `setAttaches` may carry nothing, which becomes
 * null or an empty list, because `combineReducers` throws when a part returns undefined.
 */
const {
  disableForm,
  enableForm,
  submitForm,
  submitFormSuccess,
  submitFormError,
  openControl,
  closeControl,
  setScroll,
  setSource,
  setMessage,
  setAttaches,
  setEventSource,
} = formActionCreators;

/** The state of one of the store's forms. */
export const formSlot = combineReducers({
  calendars,
  isDisabled: reduceBy<boolean>(
    false,
    on([disableForm, submitForm, openControl], () => true),
    on([clearSaved, submitFormSuccess, submitFormError, closeControl, enableForm], () => false),
  ),
  isScrollable: reduceBy<boolean>(
    true,
    on([setScroll], replace),
    on([clearSaved], () => true),
  ),
  reminders,
  attendees,
  deletedAttendees,
  date,
  title: reduceBy<string>(
    '',
    on([setTitleInputValue], replace),
    on([clearSaved], () => ''),
  ),
  description: reduceBy<string>(
    '',
    on([setDescriptionInputValue], replace),
    on([clearSaved], () => ''),
  ),
  call,
  location,
  recurrence,
  recurrenceOptions,
  recurrenceIsLoading: reduceBy<boolean>(true, on([recurrenceActionCreators.setLoading], replace)),
  source: reduceBy<FormSource>(FormSource.eventGrid, on([setSource], replace)),
  /** The e-mail that the event was created from. Its files are in `attaches`. */
  message: reduceBy<InviteMessageInfo | null>(
    null,
    on([setMessage], (_state, message) => message ?? null),
    on([clearSaved], () => null),
  ),
  attaches: reduceBy<InviteMessageAttach[]>(
    [],
    on([setAttaches], (_state, attaches) => attaches ?? []),
    on([clearSaved], () => []),
  ),
  eventSource: reduceBy<EventSource | null>(
    null,
    on([setEventSource], replace),
    on([clearSaved], () => null),
  ),
  phone: reduceBy<string | null>(
    null,
    on([setPhoneInputValue], replace),
    on([clearSaved], () => null),
  ),
});

/**
 * Derived from the reducer, so a part added there appears in the type without a second
 * declaration.
 */
export type FormSlot = ReturnType<typeof formSlot>;
