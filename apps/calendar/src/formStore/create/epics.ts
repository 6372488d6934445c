/*
 * Fills the form of a new event and closes it on request. For each createEventRender action, the
 * legacy service first receives the dates as they are in the payload, then getFillActions turns
 * the payload into a series of store actions, and finally the dates go to the hub. Both handlers
 * pass their actions through onlyCreateForm before they do anything.
 */
import { endOfYear, startOfYear } from 'date-fns';
import {
  concat,
  defer,
  EMPTY,
  from as emitAll,
  filter,
  map,
  mergeMap,
  startWith,
  withLatestFrom,
} from 'rxjs';
import { EFormZorvanNames, EZorvanTFeatures } from '../../common/logger/counterNames';
import { attendeesActionCreators } from '../../helpers/attendees/actions';
import { makeNoNameAttendee } from '../../helpers/attendees/FormAttendee';
import type { AttendeeAvatarUrl } from '../../helpers/avatarUrl';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import { getShownZone, type ShownZone, toShownDates } from '../date/shownDates';
import { onlyCreateForm } from '../filters';
import { recurrenceActionCreators, recurrenceOptionActionCreators } from '../recurrence/actions';
import { remindersActionCreators } from '../reminders/actions';
import { toFormReminder } from '../reminders/getReminders';
import type { StoreAction } from '../StoreAction';
import type { StoreHandler } from '../StoreHandler';
import { setDescriptionInputValue, setLocationInputValue, setTitleInputValue } from '../texts/actions';
import { type CreateRenderPayload, createEventRender } from './actions';

/** Returns the actions that fill a new event's form. Their order matters: the rule must be set before it is checked. */
function getFillActions(
  payload: CreateRenderPayload,
  zone: ShownZone,
  avatarUrl: AttendeeAvatarUrl,
): StoreAction[] {
  const { from, title, description, location, emails, reminders, recurrence } = payload;
  // The recurrence actions use this start in the shown zone, while the reminders are computed from
  // the payload's own start.
  const { from: start } = toShownDates(payload, zone);
  const data = reminders?.map((reminder) => toFormReminder(reminder, from));
  // A field that is left out puts undefined into this list, and an empty text puts an empty
  // string. Empty arrays are truthy, so an empty list of emails still sets zero attendees and a
  // count of 0 instead of being skipped.
  const actions: (StoreAction | '' | undefined)[] = [
    location && setLocationInputValue(location),
    description && setDescriptionInputValue(description),
    title && setTitleInputValue(title),
    emails &&
      attendeesActionCreators.setAttendees(emails.map((email) => makeNoNameAttendee(email, avatarUrl))),
    emails && attendeesActionCreators.setAttendeesCount(emails.length),
    attendeesActionCreators.setAttendeeAvatarUrl(avatarUrl),
    data && remindersActionCreators.setRemindersChanged(true),
    data && remindersActionCreators.setReminders(data),
    data && remindersActionCreators.setEditReminders({ data }),
    recurrence && recurrenceActionCreators.recurrenceEdit(recurrence),
    recurrenceActionCreators.checkValidRecurrenceEvent(start),
    recurrenceOptionActionCreators.clearRecurrenceOption(),
    recurrenceOptionActionCreators.recurrenceOption(start),
  ];
  // Drops the placeholders of skipped fields, so that only real actions are emitted.
  return actions.filter((action) => typeof action === 'object');
}

/**
 * startWith(null) is needed because withLatestFrom would otherwise discard a form that is opened
 * before the user has loaded. Such a form is filled with a null zone.
 */
const createEventStart: StoreHandler = (
  actions,
  states,
  { userService, loggerService, legacyBrendleService, holidaysService, hubService, attendeeAvatarUrl },
) =>
  actions.pipe(
    filter(isActionOf(createEventRender)),
    onlyCreateForm(states),
    withLatestFrom(userService.user.pipe(map(getShownZone), startWith(null))),
    mergeMap(([{ payload }, zone]) => {
      const { from, to, fullDay } = payload;
      loggerService.send(EFormZorvanNames.renderForm(EZorvanTFeatures.CREATE_FORM));
      legacyBrendleService.setFrom(from);
      legacyBrendleService.setTo(to);
      legacyBrendleService.setFullDay(fullDay);
      // The form gets its dates from the hub. They must come last, because they affect fields that were set before.
      const setDates = defer(() => {
        // The holidays cover the current year, from 1 January to 31 December, whatever the event's
        // dates are. The request isn't awaited and its rejection is ignored, so the hub gets the
        // dates even if it fails.
        const today = new Date();
        holidaysService.fetch(startOfYear(today), endOfYear(today)).catch(() => {});
        hubService.setDate({ from, to, fullDay });
        return EMPTY;
      });
      // concat subscribes to setDates only after the fill actions have been emitted, and defer
      // holds its calls back until then. Without defer, the hub would get the dates before the
      // first of these actions. EMPTY means that this last step adds no action of its own.
      return concat(emitAll(getFillActions(payload, zone, attendeeAvatarUrl)), setDates);
    }),
  );

/**
 * A new event's form closes directly: nothing here checks whether the user has entered something.
 */
const clickClose: StoreHandler = (actions, states) =>
  actions.pipe(
    filter(isActionOf(formActionCreators.clickClose)),
    onlyCreateForm(states),
    map(() => formActionCreators.closeForm()),
  );

export const createEpic = combineHandlers(createEventStart, clickClose);
