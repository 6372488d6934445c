/*
 * Runs the life cycle of the form for an existing event: filling it, working out the user's
 * access, responding to an invitation, saving, deleting and closing. `editRender` starts it:
 * `editStart` fills the form and stores a snapshot, while `access` leads to the choice of buttons.
 * Later actions read the event's ids and values from the store at the moment they are handled.
 * Saving and deleting go either to a callback in the action or, without one, to `eventsService`.
 * Several handlers dispatch nothing and just pass an action on to the hub.
 */
import { Access, AttendeeStatus, CalendarType, RecurrenceRange } from '@quillon/calendar-api';
import {
  catchError,
  concat,
  defer,
  delay,
  EMPTY,
  from as emitAll,
  filter,
  ignoreElements,
  map,
  mergeMap,
  of,
  switchMap,
  tap,
  withLatestFrom,
} from 'rxjs';
import { EFormZorvanNames, EZorvanTFeatures } from '../../common/logger/counterNames';
import { mapToAttendeeStatus } from '../../helpers/attendeeStatus';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { toLocalDates } from '../../helpers/events/fullDay';
import { isMailEvent } from '../../helpers/events/isMailEvent';
import { parseReminders } from '../../helpers/reminders/unitReminders';
import { isActionOf } from '../../utils/actions';
import { stripTypenames } from '../../utils/deepOmit';
import { combineHandlers } from '../combineHandlers';
import { compareForms } from '../compareForms';
import { onlyEditForm } from '../filters';
import { remindersActionCreators } from '../reminders/actions';
import type { StoreHandler } from '../StoreHandler';
import { whenShown } from '../whenShown';
import { editActionCreators as creators } from './actions';
import { getEditFillActions, getShownReminders } from './fillForm';
import { mapStoreToChangeParams, mapStoreToUpdateEvent } from './mappers';

const { closeForm, enableForm, submitForm, submitFormSuccess, submitFormError } = formActionCreators;
const { EDIT_FORM } = EZorvanTFeatures;

/** In ms. Changes within this time after the form was opened come from filling it, not from the user. */
const FILL_TIME = 1000;

/** Saves through the legacy front end. */
const editEventEpic: StoreHandler = (actions, states, { userService, loggerService, eventsService }) =>
  actions.pipe(
    filter(isActionOf(submitForm)),
    onlyEditForm(states),
    withLatestFrom(userService.user),
    switchMap(() => {
      loggerService.send(EFormZorvanNames.submitForm(EDIT_FORM));
      // `switchMap` drops the outcome of an earlier save if the form is submitted again before it
      // has finished. The handlers inside work on this one request, so a failed save doesn't end
      // the outer stream and the next `submitForm` is still handled.
      return eventsService.changeEvent(mapStoreToChangeParams(states.value)).pipe(
        map(({ isCancel }) => {
          if (isCancel) {
            loggerService.send(EFormZorvanNames.cancelForm(EDIT_FORM));
            // The form stays open and keeps its event, so that it can be saved again.
            return [enableForm()];
          }
          loggerService.send(EFormZorvanNames.successForm(EDIT_FORM));
          return [creators.editSuccess(), submitFormSuccess(), closeForm()];
        }),
        catchError(() => {
          // `closeForm` is missing from this batch on purpose of the flow: after a failure the
          // form remains open with the user's input.
          loggerService.send(EFormZorvanNames.rejectForm(EDIT_FORM));
          return of([creators.editError(), submitFormError()]);
        }),
        whenShown(actions, states),
      );
    }),
  );

const editStart: StoreHandler = (
  actions,
  states,
  { userService, featuresService, calendarsService, holidaysService, hubService, attendeeAvatarUrl },
) =>
  actions.pipe(
    filter(isActionOf(creators.editRender)),
    onlyEditForm(states),
    withLatestFrom(userService.user),
    mergeMap(([{ payload }, user]) => {
      // The payload may omit `fullDay`, but the date conversion and the hub get a definite
      // boolean.
      const { fullDay = false } = payload;
      const dates = toLocalDates({ ...payload, fullDay });
      // `dates` comes last, so that the converted dates replace `from` and `to` of the payload.
      const event = { ...stripTypenames(payload), ...dates };
      const reminders = getShownReminders(event, (feature) => featuresService.has(feature));
      // The form shows the active calendar as the event's calendar. With any other one, a save would move the event.
      calendarsService.setActiveCalendar(event.calendar);
      // The form gets its dates from the hub. They must be set before the form's state is saved as unchanged.
      const setDates = defer(() => {
        // The form works without waiting for the holidays, and a failed request must not become an
        // unhandled rejection.
        holidaysService.fetch().catch(() => {});
        hubService.setDate({ ...dates, fullDay });
        return EMPTY;
      });
      // The order matters: fill the form, set the dates, store the snapshot. Default reminders are
      // requested after the snapshot, and just for an event that has no reminders to show.
      return concat(
        emitAll(getEditFillActions(event, { user, reminders, avatarUrl: attendeeAvatarUrl })),
        setDates,
        of(creators.savePrevFormState()),
        reminders.length ? EMPTY : of(remindersActionCreators.setDefaultCalendarReminders()),
      );
    }),
  );

const clickClose: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(formActionCreators.clickClose)),
    onlyEditForm(states),
    map(() => closeForm()),
  );

/** Closes the form and continues editing in the legacy front end. */
const clickMoreEpic: StoreHandler = (actions, states, { hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.clickMore)),
    onlyEditForm(states),
    map(() => {
      // Collected before `closeForm` is dispatched, since closing the form clears the event. The
      // hub gets the reminders in parsed form and the location as its description alone.
      const params = mapStoreToChangeParams(states.value);
      hubService.pub('edit:click:more', {
        ...params,
        reminders: parseReminders(params.reminders),
        location: params.location.description,
      });
      return closeForm();
    }),
  );

/**
 * A response equal to the one already stored is ignored, so clicking the same button twice doesn't
 * send it again once it has been stored.
 */
const acceptEventEpic: StoreHandler = (actions, states, { eventsService }) =>
  actions.pipe(
    filter(isActionOf(creators.acceptEventStart)),
    filter(({ payload }) => states.value.edit.attendeeStatus !== mapToAttendeeStatus(payload)),
    switchMap(({ payload: reaction }) => {
      // Read together when the response is sent, so the request keeps referring to this event. A
      // null `recurrenceId` is passed as undefined.
      const { uid, calendar, recurrenceId } = states.value.edit;
      return eventsService.reactEvent(uid, calendar, reaction, recurrenceId ?? undefined).pipe(
        mergeMap((progress) => {
          // "confirmed" is a step on the way and just marks the response as pending. Any other
          // value is the response itself and goes to `acceptEventSuccess`.
          if (progress === 'confirmed') return of([creators.acceptEventLoading(reaction)]);
          const success = [creators.acceptEventSuccess(progress)];
          // Declining also closes the form, in a second batch that follows the success. The other
          // responses leave it open.
          return progress === 'declined' ? of(success, [closeForm()]) : of(success);
        }),
        catchError(() => of([creators.acceptEventError()])),
        whenShown(actions, states),
      );
    }),
  );

const showAcceptButtonsEpic: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.setAccess)),
    mergeMap(() => {
      // `WRITE` leads to the response buttons and `FULL` to the submit buttons. With `READ`, or
      // while the access is unknown, nothing is dispatched.
      const { access } = states.value.edit;
      if (access === Access.WRITE) return of(creators.showAcceptButtons());
      return access === Access.FULL ? of(creators.showSubmitButtons()) : EMPTY;
    }),
  );

/** A user who has responded to an invitation and then changes the event wants to save it, not to respond again. */
const hideAcceptButtonsEpic: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(formActionCreators.dataChanged)),
    onlyEditForm(states),
    filter(() => {
      // As long as the invitation is unanswered, the response buttons stay despite changes. The
      // flag covers the time in which the form is being filled, as those changes aren't the
      // user's.
      const { isDisableHideAcceptButtons, attendeeStatus } = states.value.edit;
      return !isDisableHideAcceptButtons && attendeeStatus !== AttendeeStatus.NEEDS_ACTION;
    }),
    mergeMap(() =>
      states.value.edit.access === Access.WRITE
        ? of(creators.hideAcceptButtons(), creators.showSubmitButtons())
        : of(creators.hideAcceptButtons()),
    ),
  );

const deleteEventEpic: StoreHandler = (actions, states, { eventsService }) =>
  actions.pipe(
    filter(isActionOf(creators.deleteEvent)),
    switchMap(({ payload: handleDelete }) => {
      // Without a callback the service deletes the event and the form closes afterwards. With one,
      // the deletion is left to the callback and no action is dispatched here.
      if (!handleDelete) {
        return eventsService.deleteEvent().pipe(
          map(() => [closeForm()]),
          whenShown(actions, states),
        );
      }
      const { uid, calendar, recurrenceId } = states.value.edit;
      // An id of an occurrence limits the deletion to that occurrence through
      // `RecurrenceRange.ONE`. Without it the range is null.
      handleDelete({
        uid,
        recurrenceID: recurrenceId,
        recurrenceRange: recurrenceId ? RecurrenceRange.ONE : null,
        calendar,
      });
      return EMPTY;
    }),
  );

/**
 * `ignoreElements` drops the action after it was published. If it were let through, the handler
 * would emit the action that it listens to.
 */
const deleteEventSuccessEpic: StoreHandler = (actions, _states, { hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.deleteEventSuccess)),
    tap(({ payload }) => hubService.pub('edit:delete-event-success', payload)),
    ignoreElements(),
  );

/** Passes the changes since the form was filled to `gqlHandleSubmit`. Without that callback, submits the form. */
const editSubmit: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(creators.savePrevFormState)),
    map(() => states.value.form.forms.edit),
    switchMap((saved) =>
      actions.pipe(
        filter(isActionOf(creators.editSubmit)),
        mergeMap(({ payload: { gqlHandleSubmit, closeForm: closing } }) => {
          // `submitForm` is picked up by `editEventEpic`. This is reached only after a first
          // `savePrevFormState`, and each later one replaces `saved`, so the comparison is with
          // the latest snapshot.
          if (!gqlHandleSubmit) return of(submitForm());
          // These fields also decide what the update contains: if just `TITLE` is among them,
          // `mapStoreToUpdateEvent` returns an empty list of attendees.
          const updatedFields = compareForms(saved, states.value.form.forms.edit);
          gqlHandleSubmit({
            event: mapStoreToUpdateEvent(states.value, updatedFields),
            updatedFields,
            closeForm: closing,
          });
          return EMPTY;
        }),
      ),
    ),
  );

/**
 * For a `startEdit` at 0 ms, the action follows at 1000 ms. From then on `hideAcceptButtonsEpic`
 * can treat `dataChanged` as the user's work.
 */
const enableHideAcceptButtons: StoreHandler = (actions) =>
  actions.pipe(
    filter(isActionOf(creators.startEdit)),
    delay(FILL_TIME),
    map(() => creators.enableHideAcceptButtons()),
  );

/**
 * Published when processing begins. Its counterpart "edit:stopProcessing" comes from
 * `updateSuccess`, and from `spamEventEpic` when the service has marked the event.
 */
const updateStart: StoreHandler = (actions, _states, { hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.updateStart)),
    tap(({ payload }) => hubService.pub('edit:startProcessing', payload)),
    ignoreElements(),
  );

const updateSuccess: StoreHandler = (actions, _states, { hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.updateSuccess)),
    tap(() => hubService.pub('edit:stopProcessing')),
    ignoreElements(),
  );

const setStatusEpic: StoreHandler = (actions, _states, { hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.setStatus)),
    tap(({ payload }) => hubService.pub('edit:set-status', payload)),
    ignoreElements(),
  );

const access: StoreHandler = (actions, states, { userService, calendarsService }) =>
  actions.pipe(
    filter(isActionOf(creators.editRender)),
    onlyEditForm(states),
    withLatestFrom(userService.user, calendarsService.editableCalendars),
    map(([{ payload }, { email }, calendars]) => {
      const organizer = payload.organizer.email;
      // Just the calendars that the user can edit are searched, so an event in any other calendar
      // is `READ`, even if the user organized it.
      const calendar = calendars.find(({ uid }) => uid === payload.calendar);
      if (!calendar) return creators.setAccess(Access.READ);
      // In a shared calendar, an event organized by the calendar's owner counts as the user's own
      // and gives `FULL`. An event in the same calendar with an outside organizer gives `WRITE`,
      // unless that organizer is the user.
      const isOwnersEvent = calendar.type === CalendarType.SHARED && organizer === calendar.owner?.email;
      return creators.setAccess(organizer === email || isOwnersEvent ? Access.FULL : Access.WRITE);
    }),
  );

const spamEventEpic: StoreHandler = (actions, states, { eventsService, hubService }) =>
  actions.pipe(
    filter(isActionOf(creators.markEventSpam)),
    switchMap(({ payload: handleSpam }) => {
      const { uid, calendar } = states.value.edit;
      // As with deletion, a callback takes over completely: it gets the ids, and this handler
      // neither calls the service nor closes the form.
      if (handleSpam) {
        handleSpam({ uid, calendar });
        return EMPTY;
      }
      return emitAll(eventsService.markEventSpam(uid, calendar)).pipe(
        map(() => {
          hubService.pub('edit:stopProcessing');
          return [closeForm()];
        }),
        catchError(() => EMPTY),
        whenShown(actions, states),
      );
    }),
  );

/** Events created from an e-mail are saved, not responded to. Must run after the handlers that apply the access. */
const eventSourceEpic: StoreHandler = (actions) =>
  actions.pipe(
    filter(isActionOf(creators.editRender)),
    filter(({ payload }) => isMailEvent(payload.source)),
    mergeMap(() => of(creators.showSubmitButtons(), creators.hideAcceptButtons())),
  );

/**
 * Several of these handlers react to the same `editRender`, so their order counts. `access` can
 * lead to `showAcceptButtons`, and `eventSourceEpic` has to come after it to replace those buttons
 * for events from an e-mail.
 */
export const editEpic = combineHandlers(
  editEventEpic,
  editStart,
  clickClose,
  clickMoreEpic,
  acceptEventEpic,
  showAcceptButtonsEpic,
  hideAcceptButtonsEpic,
  deleteEventEpic,
  deleteEventSuccessEpic,
  editSubmit,
  enableHideAcceptButtons,
  updateStart,
  updateSuccess,
  setStatusEpic,
  access,
  spamEventEpic,
  eventSourceEpic,
);
