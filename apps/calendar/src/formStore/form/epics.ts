/*
 * Links the form's actions to the legacy front end, to the hub and to the handlers of the form's
 * parts. A successful submit closes the form, and closing it destroys the legacy form and clears
 * the saved data. Edits of the separate fields are reduced to one action that reports changed
 * data. The handlers run side by side and meet only through actions, the store's state and the
 * services.
 */
import { debounceTime, filter, ignoreElements, map, mergeMap, of, tap, withLatestFrom } from 'rxjs';
import { attendeesActionCreators } from '../../helpers/attendees/actions';
import { formActionCreators as creators } from '../../helpers/eventForm/formActions';
import type { LegacyBrendleService } from '../../services/LegacyBrendleService';
import { isActionOf } from '../../utils/actions';
import { attendeesEpic } from '../attendees/epics';
import { calendarsActionCreators } from '../calendarChoice/actions';
import { calendarChoiceEpic } from '../calendarChoice/epics';
import { callActionCreators } from '../call/actions';
import { callEpic } from '../call/epics';
import { combineHandlers } from '../combineHandlers';
import { dateActionCreators } from '../date/actions';
import { dateEpic } from '../date/epics';
import { recurrenceActionCreators } from '../recurrence/actions';
import { remindersActionCreators } from '../reminders/actions';
import { createEventRemindersEpic } from '../reminders/epics';
import type { StoreHandler } from '../StoreHandler';
import { getFormByType } from '../selectors';
import { setDescriptionInputValue, setLocationInputValue, setTitleInputValue } from '../texts/actions';

/** In ms. Lets the form settle before its frame is moved. */
const POSITION_DEBOUNCE = 200;

/**
 * Takes the same route as closing by hand, so the cleanup in destroyForm also runs after a submit.
 */
const formSuccess: StoreHandler = (actions) =>
  actions.pipe(
    filter(isActionOf(creators.submitFormSuccess)),
    map(() => creators.closeForm()),
  );

/**
 * The legacy form is destroyed before the hub announces the closing. The store gets its two
 * actions after both calls.
 */
const destroyForm: StoreHandler = (actions, _states, { legacyBrendleService, hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.closeForm)),
    mergeMap(() => {
      legacyBrendleService.destroyLegacyBrendle();
      hubService.pub('closeNewForm');
      return of(creators.closeFormSuccess(), creators.clearSaved());
    }),
  );

const updateField: StoreHandler = (actions, _states, { legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.updateField)),
    map(({ payload }) => {
      // Front ends send fields that the service supports. It ignores any others.
      legacyBrendleService.updateField(payload as Parameters<LegacyBrendleService['updateField']>[0]);
      return creators.setFieldSuccess();
    }),
  );

/**
 * Runs on each emission of the user, not on an action, so a changed user also updates the
 * organizer.
 */
const setOrganizer: StoreHandler = (_actions, _states, { userService, legacyBrendleService }) =>
  userService.user.pipe(
    map(({ email, name }) => {
      legacyBrendleService.setOrganizer({ email, name });
      return creators.setFieldSuccess();
    }),
  );

/** Copies the current texts of the store's form to the legacy front end's form, if that is attached. */
const setLegacyBrendleData: StoreHandler = (actions, states, { legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.init)),
    withLatestFrom(legacyBrendleService.hasBrendle),
    filter(([, hasBrendle]) => hasBrendle),
    map(() => {
      // Reducers run before handlers, so the state already reflects the init action. An init that
      // comes before hasBrendle has emitted a value is dropped by withLatestFrom.
      const { title, description, location } = getFormByType(states.value);
      legacyBrendleService.setTitle(title);
      legacyBrendleService.setDescription(description);
      legacyBrendleService.setLocation(location.description);
      return creators.setFieldSuccess();
    }),
  );

const clearFromBigForm: StoreHandler = (_actions, _states, { hubService }) =>
  hubService.event.pipe(
    filter(({ eventName }) => eventName === 'clearFormData'),
    map(() => creators.clearSaved()),
  );

/**
 * Each request restarts the wait: requests at 0, 100 and 150 ms publish once, at 350 ms. Without
 * ignoreElements the request itself would be dispatched again and keep the handler running
 * forever.
 */
const correctFormPosition: StoreHandler = (actions, _states, { hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.correctPosition)),
    debounceTime(POSITION_DEBOUNCE),
    tap(() => hubService.pub('correctPosition')),
    ignoreElements(),
  );

/**
 * As in correctFormPosition, ignoreElements keeps the init action from being dispatched again and
 * triggering itself.
 */
const initForm: StoreHandler = (actions, _states, { hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.init)),
    tap(() => hubService.pub('form:init')),
    ignoreElements(),
  );

/**
 * Reacts to the action without comparing values, so setting a title to its old text counts as a
 * change too.
 */
const changedFormEpic: StoreHandler = (actions) =>
  actions.pipe(
    filter(
      isActionOf(
        setTitleInputValue,
        attendeesActionCreators.attendeesChanged,
        dateActionCreators.setDateStore,
        remindersActionCreators.setRemindersChanged,
        setLocationInputValue,
        setDescriptionInputValue,
        callActionCreators.callChanged,
        calendarsActionCreators.setCalendarValue,
        recurrenceActionCreators.changed,
      ),
    ),
    map(() => creators.dataChanged()),
  );

export const formEventEpic = combineHandlers(
  calendarChoiceEpic,
  formSuccess,
  destroyForm,
  updateField,
  setOrganizer,
  setLegacyBrendleData,
  createEventRemindersEpic,
  correctFormPosition,
  dateEpic,
  attendeesEpic,
  callEpic,
  clearFromBigForm,
  initForm,
  changedFormEpic,
);
