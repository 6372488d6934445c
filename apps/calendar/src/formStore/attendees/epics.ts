/*
 * Keeps the attendees of the event forms in step with contacts, calendars and free/busy data.
 * Actions that change attendees or dates lead to a delayed free/busy request, whose response comes
 * back as further actions; typed text leads to a contact search in the same way. Requests are kept
 * apart by form, and `whenShown` holds a response until its form is on screen. Errors are caught
 * inside each request, because an error that reached the outer stream would end the epic and stop
 * later requests.
 */
import {
  catchError,
  combineLatest,
  debounceTime,
  delay,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { attendeesActionCreators as creators } from '../../helpers/attendees/actions';
import type { AttendeesState } from '../../helpers/attendees/attendeesReducer';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { LegacyBrendleFields } from '../../services/LegacyBrendleFields';
import { isActionOf } from '../../utils/actions';
import type { AppState } from '../appReducer';
import { combineHandlers } from '../combineHandlers';
import { dateActionCreators } from '../date/actions';
import { getEventDates, toShownDates } from '../date/shownDates';
import { onlyCreateForm, onlyEditForm } from '../filters';
import { forEachForm } from '../forEachForm';
import type { StoreAction } from '../StoreAction';
import type { StoreDependencies } from '../StoreDependencies';
import type { StoreHandler } from '../StoreHandler';
import { getAccess, getFormByType, isEditForm } from '../selectors';
import { whenShown } from '../whenShown';

/** In ms. By then, all actions that follow from a change have updated the form. */
const FETCH_FREEBUSY_DELAY = 50;
/** In ms. */
const SEARCH_DEBOUNCE = 500;
/**
 * The largest number of free time ranges to ask for.
 */
const SUGGESTS_LIMIT = 4;

const { setDateStore } = dateActionCreators;

/** Makes the owner of the calendar the organizer of a new event. */
const setUserAndCalendar: StoreHandler = (_actions, states, { calendarsService, userService }) =>
  combineLatest([calendarsService.currentCalendar, userService.user]).pipe(
    onlyCreateForm(states),
    mergeMap(([calendar, { email }]) =>
      calendar?.owner
        ? of(creators.setUserAndCalendar({ currentCalendarOwner: calendar.owner, currentUserEmail: email }))
        : [],
    ),
  );

/**
 * The organizer comes last, and is left out while the form has none.
 */
const getEmails = ({ selected, organizer }: AttendeesState): string[] =>
  [...selected, ...(organizer ? [organizer] : [])].map(({ email }) => email);

/** Loads who is busy during the event of the current form, and when everyone is free. */
function loadFreeBusy(
  state: AppState,
  freeBusyService: StoreDependencies['freeBusyService'],
): Observable<StoreAction[]> {
  // `state` is a snapshot from the start of the request, so the response is built with the dates,
  // zone and access that it was requested for, even if the form has changed since.
  const { attendees, date } = getFormByType(state);
  const { from, to, fullDay } = getEventDates({ date });
  const { uid, recurrenceId } = state.edit;
  // `state.edit` can still hold an opened event while a new one is being created, so its ids are
  // passed only for the edit form.
  const excluded = isEditForm(state) ? ([uid, recurrenceId ?? undefined] as const) : [];
  // In whole seconds: an event from 10:00 to 11:00 gives 3600.
  const duration = Math.trunc((to.getTime() - from.getTime()) / 1000);
  // Both actions are emitted together, once the suggestions have arrived too. If either call
  // fails, the form gets just the error action, even when the free/busy data itself was loaded.
  // `take(1)` ends the suggestions after their first value.
  return freeBusyService.loadForEvent(from, getEmails(attendees), ...excluded).pipe(
    switchMap((freeBusy) =>
      freeBusyService.getSuggestsFor({ from, to }, duration, SUGGESTS_LIMIT).pipe(
        take(1),
        map((suggests) => [
          creators.fetchFreeBusySuccess({ freeBusy, eventInterval: { from, to }, access: getAccess(state) }),
          creators.setSuggests(suggests.map((range) => toShownDates({ ...range, fullDay }, date.zone))),
        ]),
      ),
    ),
    catchError(() => of([creators.fetchFreeBusyError()])),
  );
}

/** Loads free/busy data when attendees are added or the dates change. */
const fetchFreeBusyEpic: StoreHandler = (actions, states, { freeBusyService }) =>
  actions.pipe(
    filter(
      isActionOf(
        creators.resetAttendeeStatus,
        creators.selectAttendee,
        creators.createAttendee,
        creators.setUserAndCalendar,
        creators.setAttendees,
        setDateStore,
      ),
    ),
    delay(FETCH_FREEBUSY_DELAY),
    filter(() => {
      // Checked before `switchMap`, so that a form whose dates are equal sends nothing and also
      // leaves a pending request running. The delay shifts each action without merging them: two
      // attendees added 10 ms apart cause two requests, and the second replaces the first.
      const { from, to } = getFormByType(states.value).date.dateValues;
      return from.getTime() !== to.getTime();
    }),
    forEachForm(states, (changes) =>
      changes.pipe(
        switchMap(() => loadFreeBusy(states.value, freeBusyService).pipe(whenShown(actions, states))),
      ),
    ),
  );

/** Resets the attendees' responses to the invitation once the dates of an opened event change. */
const resetAttendeesStatusEpic: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(formActionCreators.init)),
    onlyEditForm(states),
    // Nested, because the next event sets its own dates when it opens, which must not count as a change.
    switchMap(() =>
      actions.pipe(
        filter(isActionOf(creators.fetchFreeBusySuccess)),
        switchMap(() => actions.pipe(filter(isActionOf(setDateStore)))),
      ),
    ),
    map(() => creators.resetAttendeeStatus()),
  );

/**
 * The emptied text passes through `searchContactsEpic` as well, so the contacts found for the old
 * text are replaced by the result of a search with the empty one.
 */
const emptyInputValueEpic: StoreHandler = (actions) =>
  actions.pipe(
    filter(isActionOf(creators.selectAttendee, creators.createAttendee, creators.initContacts)),
    map(() => creators.setAttendeesInputValue('')),
  );

/**
 * The debounce and the `switchMap` run separately for each form. `form` is given to `whenShown`
 * explicitly, since the user may have switched to the other form within the 500 ms before the
 * search starts. A search that is already running is cancelled by the next search, not by the next
 * keystroke.
 */
const searchContactsEpic: StoreHandler = (actions, states, { contactsService }) =>
  actions.pipe(
    filter(isActionOf(creators.setAttendeesInputValue)),
    forEachForm(states, (inputs, form) =>
      inputs.pipe(
        debounceTime(SEARCH_DEBOUNCE),
        // Reads the current text, because the form may have been cleared during the delay.
        switchMap(() =>
          contactsService.search(states.value.form.forms[form].attendees.inputValue).pipe(
            map((contacts) => [creators.setContactsSuccess(contacts)]),
            catchError(() => of([creators.setContactsError()])),
            whenShown(actions, states, form),
          ),
        ),
      ),
    ),
  );

/**
 * Copies the attendees to the legacy service and emits no actions of its own. The subscription to
 * the user stays open until the next of these actions, so a change of the user also rewrites both
 * fields.
 */
const setBrendleAttendees: StoreHandler = (actions, states, { userService, legacyBrendleService }) =>
  actions.pipe(
    filter(
      isActionOf(
        creators.selectAttendee,
        creators.deleteAttendee,
        creators.createAttendee,
        formActionCreators.init,
      ),
    ),
    switchMap(() => userService.user),
    tap(({ email, name }) => {
      // The current user is written as the organizer and placed ahead of the selected attendees.
      const organizer = { email, name };
      const { selected } = getFormByType(states.value).attendees;
      legacyBrendleService.updateField({
        field: LegacyBrendleFields.ATTENDEES,
        value: [organizer, ...selected],
      });
      legacyBrendleService.updateField({ field: LegacyBrendleFields.ORGANIZER, value: organizer });
    }),
    ignoreElements(),
  );

/**
 * Compares the number of selected attendees after each action, separately for each form, so that
 * switching between forms with 2 and 5 attendees isn't taken for a change. The first count of a
 * form passes through and is reported too. The action emitted here leaves the count as it is, so
 * it doesn't trigger itself again.
 */
const attendeesChangedEpic: StoreHandler = (actions, states) =>
  actions.pipe(
    forEachForm(states, (own) =>
      own.pipe(
        map(() => getFormByType(states.value).attendees.selected.length),
        distinctUntilChanged(),
      ),
    ),
    map(() => creators.attendeesChanged()),
  );

export const attendeesEpic = combineHandlers(
  emptyInputValueEpic,
  searchContactsEpic,
  resetAttendeesStatusEpic,
  fetchFreeBusyEpic,
  setBrendleAttendees,
  setUserAndCalendar,
  attendeesChangedEpic,
);
