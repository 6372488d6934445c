import { addDays, isSameDay } from 'date-fns';
import { fromZonedTime, toZonedTime } from 'date-fns-tz';
import { combineLatest, filter, map, mergeMap, of, withLatestFrom } from 'rxjs';
import { formatTime } from '../../helpers/dateFormat';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { normalizeEventDates } from '../../helpers/events/normalizeEventDates';
import { getDateFromOptions, getDateToOptions } from '../../helpers/events/timeOptions';
import { LegacyBrendleFields } from '../../services/LegacyBrendleFields';
import { isActionOf } from '../../utils/actions';
import { isTouch } from '../../utils/source';
import { combineHandlers } from '../combineHandlers';
import { recurrenceOptionActionCreators } from '../recurrence/actions';
import { recurrenceEpic } from '../recurrence/epics';
import type { StoreAction } from '../StoreAction';
import type { StoreHandler } from '../StoreHandler';
import { getFormByType } from '../selectors';
import { type DateValues, dateActionCreators } from './actions';
import { applyDateRules } from './applyDateRules';
import { getShownEnd, normalizeDatesWithFullday } from './fullDayChange';

const creators = dateActionCreators;

/** The touch client shows dates as the device has them, all others in the user's zone. */
const initDateForm: StoreHandler = (_actions, _states, { userService, hubService }) =>
  combineLatest([userService.user, hubService.date]).pipe(
    mergeMap(([{ timezone }, { from, to, fullDay }]) => {
      const cast = { from, to, shouldCast: !isTouch(), zoneFn: toZonedTime, tz: timezone.name };
      const dates: DateValues = { ...normalizeEventDates(cast), fullDay };
      return of(
        creators.setDateStore(dates),
        creators.setDateToPlaceholder(dates.from),
        creators.updateByDate(dates),
      );
    }),
  );

const setDateForm: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.setDate)),
    mergeMap(({ payload: change }) => {
      const { dateValues: stored, duration } = getFormByType(states.value).date;
      const dates = applyDateRules({ change, stored, duration });
      return of(
        creators.setDateStore(dates),
        creators.setDateToPlaceholder(addDays(dates.to, -1)),
        creators.updateByDate(dates),
        recurrenceOptionActionCreators.recurrenceOption(dates.from),
      );
    }),
  );

/** Answers each new date of the form with one action. */
const followDates =
  (follow: (dates: DateValues) => StoreAction): StoreHandler =>
  (actions) =>
    actions.pipe(
      filter(isActionOf(creators.setDateStore)),
      map(({ payload }) => follow(payload)),
    );

const setDuration = followDates(({ from, to }) => creators.setDuration(to.getTime() - from.getTime()));
const setOptionsFrom = followDates(({ from }) => creators.setOptionsFrom(getDateFromOptions(from)));
const setOptionsTo = followDates((dates) => creators.setOptionsTo(getDateToOptions(dates)));

/** Once shown, the end's date stays in sight. */
const setShowDateToFlag: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.setDateStore)),
    map(({ payload: { from, to } }) =>
      creators.setShowDateTo(getFormByType(states.value).date.showDateTo || !isSameDay(from, to)),
    ),
  );

const handleFullDayChange: StoreHandler = (actions, states, { userService, legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.setFullDay)),
    withLatestFrom(userService.user),
    mergeMap(([{ payload: fullDay }, { timezone }]) => {
      const { from, to } = getFormByType(states.value).date.dateValues;
      const dates = normalizeDatesWithFullday({
        from,
        to,
        fullDay,
        userTz: timezone,
        shouldCast: !isTouch(),
      });
      const shownEnd = getShownEnd(dates);
      const toLegacy = (date: Date) => (fullDay ? fromZonedTime(date, timezone.name) : date);
      legacyBrendleService.updateField({
        field: LegacyBrendleFields.DATE,
        value: { from: toLegacy(dates.from), to: toLegacy(shownEnd), fullDay },
      });
      return of(
        creators.setDateStore({ from: dates.from, to: fullDay ? addDays(dates.to, 1) : shownEnd, fullDay }),
        creators.setInputTo(formatTime(shownEnd)),
      );
    }),
  );

/** Comes after the handler above and so reads the end that it has stored. */
const setDateToPlaceholderValue: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.setFullDay)),
    map(({ payload: fullDay }) => {
      const { to } = getFormByType(states.value).date.dateValues;
      return creators.setDateToPlaceholder(fullDay ? addDays(to, -1) : to);
    }),
  );

const setLegacyBrendle: StoreHandler = (actions, _states, { userService, legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.setDateStore)),
    withLatestFrom(userService.user),
    map(([{ payload }, { timezone }]) => {
      legacyBrendleService.updateField({
        field: LegacyBrendleFields.DATE,
        value: {
          from: fromZonedTime(payload.from, timezone.name),
          to: fromZonedTime(payload.to, timezone.name),
          fullDay: payload.fullDay,
        },
      });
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
