/*
 * Keeps the date part of the event form consistent. Dates come in from the hub when a form opens,
 * from `setDate` when the user picks new ones, and from `setFullDay`, and each of these paths ends
 * in a `setDateStore` action. The other handlers react to that action and derive the duration, the
 * time options, the placeholder, the input texts and the value for the legacy service. Dates in
 * the store are in the form's time zone, so they are converted on their way in and again on their
 * way out to the legacy service.
 */
import { isSameDay } from 'date-fns';
import { isEqual } from 'es-toolkit';
import { filter, map, mergeMap, of, switchMap, take, withLatestFrom } from 'rxjs';
import { formatTime } from '../../helpers/dateFormat';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { toLastDay } from '../../helpers/events/fullDay';
import { type DateValues, prepareDateValues } from '../../helpers/events/prepareDateValues';
import { getDateFromOptions, getDateToOptions } from '../../helpers/events/timeOptions';
import { LegacyBrendleFields } from '../../services/LegacyBrendleFields';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import { recurrenceActionCreators, recurrenceOptionActionCreators } from '../recurrence/actions';
import { recurrenceEpic } from '../recurrence/epics';
import { moveRecurrence } from '../recurrence/followStart';
import { getLegacyRecurrenceAfterMove } from '../recurrence/legacyRecurrence';
import type { StoreAction } from '../StoreAction';
import type { StoreHandler } from '../StoreHandler';
import { getFormByType } from '../selectors';
import { dateActionCreators } from './actions';
import { getEventDates, getShownZone, toShownDates } from './shownDates';
import { keepTimes, switchFullDay } from './switchFullDay';

const creators = dateActionCreators;

const initDateForm: StoreHandler = (_actions, _states, { userService, hubService }) =>
  // Ignores later user records, because each one would reset the current form to the initial dates of the form that was
  // opened last. A changed time zone takes effect when the next form is opened.
  userService.user.pipe(
    take(1),
    switchMap(() => hubService.date),
    withLatestFrom(userService.user.pipe(map(getShownZone))),
    mergeMap(([date, zone]) => {
      // For a user in Moscow, 21:30 UTC on 20 March becomes a `Date` whose local fields read 00:30
      // on 21 March. Dates of all-day events pass through unchanged.
      const dates: DateValues = { fullDay: date.fullDay, ...toShownDates(date, zone) };
      // The zone goes first, because `setLegacyBrendle` answers `setDateStore` by converting the
      // dates back with the zone that it finds in the form. In the reverse order it would use the
      // zone of the previous form.
      return of(creators.setZone(zone), creators.setDateStore(dates), creators.updateByDate(dates));
    }),
  );

const setDateForm: StoreHandler = (actions, states, { legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.setDate)),
    mergeMap(({ payload: change }) => {
      // Taken before the new dates are dispatched, so `dateValues` and `form.recurrence` below are
      // still the old ones.
      const form = getFormByType(states.value);
      const { dateValues } = form.date;
      // An all-day event keeps its hidden times here: if it started at 01:00 on 20 March and is
      // moved to 22 March, it starts at 01:00 on 22 March, and switching `fullDay` off later
      // brings 01:00 back.
      const dates = keepTimes(prepareDateValues(change, dateValues), dateValues);
      const recurrence = moveRecurrence(form, dates.from);
      legacyBrendleService.setRecurrence(getLegacyRecurrenceAfterMove(recurrence, dates.from));
      return [
        creators.setDateStore(dates),
        creators.updateByDate(dates),
        recurrenceOptionActionCreators.recurrenceOption(dates.from),
        ...(isEqual(recurrence, form.recurrence)
          ? []
          : [recurrenceActionCreators.recurrenceEdit(recurrence)]),
      ];
    }),
  );

/** Dispatches an action whenever the form's dates change. */
const onDatesChange =
  (follow: (dates: DateValues) => StoreAction): StoreHandler =>
  (actions) =>
    actions.pipe(
      filter(isActionOf(creators.setDateStore)),
      map(({ payload }) => follow(payload)),
    );

/**
 * In milliseconds: 01:00 to 02:00 gives 3,600,000.
 */
const setDuration = onDatesChange(({ from, to }) => creators.setDuration(to.getTime() - from.getTime()));
const setOptionsFrom = onDatesChange(({ from }) => creators.setOptionsFrom(getDateFromOptions(from)));
const setOptionsTo = onDatesChange((dates) => creators.setOptionsTo(getDateToOptions(dates)));
/**
 * The end of an all-day event is exclusive, so an event that ends at 00:00 on the 14th shows the
 * 13th here. A timed event shows its end as it is.
 */
const setDateToPlaceholderValue = onDatesChange(({ to, fullDay }) =>
  creators.setDateToPlaceholder(fullDay ? toLastDay(to) : to),
);

/** Once the end date is shown, it stays visible until the form is cleared. */
const setShowDateToFlag: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.setDateStore)),
    map(({ payload: { from, to } }) =>
      creators.setShowDateTo(getFormByType(states.value).date.showDateTo || !isSameDay(from, to)),
    ),
  );

/**
 * `switchFullDay` expects `dateValues.fullDay` to have the new value already, so this reads the
 * state instead of the payload. An event from 01:00 to 02:00 on the 22nd ends at 02:00 on the 23rd
 * once it is all-day, and at 02:00 on the 22nd again after switching back.
 */
const handleFullDayChange: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.setFullDay)),
    map(() => creators.setDateStore(switchFullDay(getFormByType(states.value).date.dateValues))),
  );

const setLegacyBrendle: StoreHandler = (actions, states, { legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.setDateStore)),
    map(() => {
      // Read from the form and not from the payload, because the conversion to actual dates also
      // needs the form's zone.
      const value = getEventDates(getFormByType(states.value));
      legacyBrendleService.updateField({ field: LegacyBrendleFields.DATE, value });
      return formActionCreators.setFieldSuccess();
    }),
  );

const setDateInput: StoreHandler = (actions) =>
  actions.pipe(
    filter(isActionOf(creators.setDateStore)),
    mergeMap(({ payload: { from, to } }) =>
      of(
        creators.setInputFrom(formatTime(from)),
        creators.setInputTo(formatTime(to)),
        creators.setLoading(false),
      ),
    ),
  );

export const dateEpic = combineHandlers(
  initDateForm,
  setDateForm,
  setDuration,
  setOptionsFrom,
  setOptionsTo,
  setShowDateToFlag,
  handleFullDayChange,
  setDateToPlaceholderValue,
  setLegacyBrendle,
  recurrenceEpic,
  setDateInput,
);
