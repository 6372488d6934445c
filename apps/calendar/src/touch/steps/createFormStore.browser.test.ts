import { CalendarsQuery, type Event, FetchEventsQuery } from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { expect, test, vi } from 'vitest';
import type { OAuthService } from '../../common/oauth/types';
import { calendarsActionCreators } from '../../formStore/calendarChoice/actions';
import { fetchCalendars } from '../../formStore/calendars/actions';
import { editActionCreators, type SubmitPayload } from '../../formStore/edit/actions';
import { formsEpic } from '../../formStore/formsEpic';
import { setTitleInputValue } from '../../formStore/texts/actions';
import { attendeesActionCreators } from '../../helpers/attendees/actions';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { mapAttendeesConnection } from '../../helpers/events/attendees';
import { buildEventUpdate } from '../../hooks/events/buildEventUpdate';
import { findStoredEvent, refreshCachedEvent } from '../../hooks/events/findStoredEvent';
import { initCommonServices } from '../../services/container';
import type { HubMethods } from '../../services/HubService';
import { createTestWorld } from '../../testing/testWorld';
import { whenIdle } from '../whenIdle';
import { createFormStore } from './createFormStore';
import { loadFormData } from './loadFormData';

// Holds back work meant for idle time. The last test takes the callback from this mock and runs it
// at a moment of its choice.
vi.mock('../whenIdle', () => ({ whenIdle: vi.fn() }));

/** A front end that renders the store's form itself, reduced to the messages that it exchanges with the store. */
function createFrontEnd() {
  // Keeps one handler per message name, so a later subscription to the same name replaces the
  // earlier one.
  const handlers = new Map<string, Parameters<NonNullable<HubMethods['sub']>>[1]>();
  const receivedMessages: [name: string, ...data: unknown[]][] = [];
  const methods: HubMethods = {
    pub: (name, ...data) => void receivedMessages.push([name, ...data]),
    sub: (name, handler) => void handlers.set(name, handler),
    unsub: (name) => void handlers.delete(name),
  };
  return {
    methods,
    receivedMessages,
    // Handlers get the message name as their first argument, before the data. A message without a
    // subscriber is dropped.
    emit: (name: string, ...data: unknown[]) => handlers.get(name)?.(name, ...data),
  };
}

/** Creates the services of a page, with an in-memory calendar server. */
function createWorld() {
  const { client, logger } = createTestWorld();
  const oauthApiService: OAuthService = {
    accessToken: null,
    getAuthorizationHeader: () => '',
    // Makes a request through this service fail at once, so the tests can't depend on a real
    // network.
    request: () => Promise.reject(new Error('no network')),
    fetchToken: async () => {},
    refreshToken: async () => {},
  };
  const services = initCommonServices({
    email: '',
    client,
    loggerService: logger,
    oauthApiService,
    source: 'web',
    konvoOauthUrl: '',
  });
  return { client, services };
}

/**
 * Skips single occurrences of a series, which have a `recurrenceID`, and events with fewer than
 * two attendees, so that there is somebody to remove.
 */
const hasGuests = ({ isOrganizer, recurrenceID, attendeesConnection }: Event) =>
  isOrganizer && !recurrenceID && attendeesConnection.edges.length > 1;

/** Opens an event from the server, by default one that the user organizes and has invited others to. */
async function openEvent(matches = hasGuests) {
  const { client, services } = createWorld();
  const frontEnd = createFrontEnd();
  // The hub is connected before the store exists, so messages that the store sends or subscribes
  // to from the start reach this front end.
  services.hubService.init(frontEnd.methods);
  // Passing the epic makes the form handlers available immediately instead of after the first
  // screen.
  const store = createFormStore(services, {}, formsEpic);
  store.dispatch(fetchCalendars());
  await services.userService.fetch();
  // The edit form depends on data that the two requests above load, so it is opened only after
  // they have arrived.
  await expect.poll(() => store.getState().editEventPage.isDependenciesLoaded).toBe(true);

  const from = startOfDay(new Date());
  // Covers 14 days from midnight today. An event outside this range isn't found, and the assertion
  // below would then hide the cause.
  const variables = { from, to: addDays(from, 14), firstAttendees: 100 };
  const { data } = await client.query({ query: FetchEventsQuery, variables });
  const event = (data!.events as Event[]).find(matches)!;
  // Selects the edit form first, then announces the event by uid, and only then fills the form
  // with its data.
  store.dispatch(formActionCreators.setType('edit'));
  store.dispatch(calendarsActionCreators.getCalendarsOptions());
  store.dispatch(editActionCreators.startEdit({ uid: event.uid }));
  store.dispatch(
    editActionCreators.editRender({
      ...event,
      calendar: event.calendar.uid,
      recurrenceId: event.recurrenceID,
      organizer: { ...event.organizer },
      attendees: mapAttendeesConnection(event.attendeesConnection),
      attendeesCount: undefined,
      location: event.location ?? undefined,
      phone: undefined,
      call: event.call ?? undefined,
      reminders: event.reminders ?? undefined,
      recurrence: event.recurrence ?? undefined,
      inviteMessageAttaches: undefined,
      inviteMessageInfo: undefined,
      source: undefined,
      status: event.status ?? undefined,
    }),
  );
  // Reads the state anew on each call, because a form object kept from before an action would be
  // outdated.
  const getForm = () => store.getState().form.forms.edit;
  /** Saves the event as the front end does, with the update that it gets from the store. */
  const save = async () => {
    // The store hands its update to this callback during the dispatch, so the first call can be
    // read right after it without waiting.
    const gqlHandleSubmit = vi.fn<NonNullable<SubmitPayload['gqlHandleSubmit']>>();
    store.dispatch(editActionCreators.editSubmit({ gqlHandleSubmit }));
    const { event: update, updatedFields } = gqlHandleSubmit.mock.calls[0]![0];
    // `updatedFields` travels with the update, so the mutation is built with the knowledge of
    // which fields the user changed.
    await client.mutate(buildEventUpdate(client.cache, { ...update, updatedFields })!);
    const stored = await findStoredEvent(client, update.uri);
    return { stored, updatedFields };
  };
  return { client, store, frontEnd, event, getForm, save };
}

test('a removed attendee is gone from the server once the front end has saved the form', async () => {
  const { store, event, getForm, save } = await openEvent();
  const removed = getForm().attendees.selected[0]!;
  // Makes sure that the form holds the event before anything is changed.
  expect(getForm().date.dateValues.from).toEqual(event.from);

  store.dispatch(attendeesActionCreators.deleteAttendee(removed));
  const { stored, updatedFields } = await save();
  expect(updatedFields).toEqual(['attendees']);
  const emails = mapAttendeesConnection(stored!.attendeesConnection).map(({ email }) => email);
  expect(emails).not.toContain(removed.email);
});

test('changing the title does not invite attendees again who were removed elsewhere', async () => {
  const { client, store, event, getForm, save } = await openEvent();
  const { email } = getForm().attendees.selected[0]!;
  // The mutation goes straight to the server, past the form, as if it came from another device.
  // The open form therefore still lists the removed attendee.
  const uri = { uid: event.uid, calendar: event.calendar.uid, recurrenceID: null };
  const removal = { uri, deletedAttendees: [email], organizerEmail: event.organizer.email };
  await client.mutate(buildEventUpdate(client.cache, removal)!);
  // Updates the cache, as loading the next list would, but not the open form.
  await refreshCachedEvent(client, uri);

  // Only the title is touched, so the outdated attendee list in the form must not be sent along.
  store.dispatch(setTitleInputValue('Новое'));
  const { stored } = await save();
  expect(stored!.title).toBe('Новое');
  expect(mapAttendeesConnection(stored!.attendeesConnection)).not.toContainEqual(
    expect.objectContaining({ email }),
  );
});

// Each title names an event with a property that could be altered by a round trip through the
// form: its location, its calendar or its full-day times.
test.each([
  ['a place on the map', 'Обед с Никитой'],
  ['a non-default calendar', 'Забег в парке'],
  ['full days', 'Конференция «Интерфейсы»'],
])('changing the title of an event with %s changes nothing else', async (_what, title) => {
  const { client, store, event, save } = await openEvent((candidate) => candidate.title === title);
  // In the meantime, the user opens a new event, and the calendars are reloaded.
  store.dispatch(formActionCreators.setType('create'));
  // Returning to the edit form must bring back the event's own values, not those of the new event.
  store.dispatch(formActionCreators.setType('edit'));
  const { calendars } = store.getState();
  store.dispatch(fetchCalendars());
  // Compares by identity: a reload produces a new state object even if its content is equal, so
  // this waits until the calendars have really been replaced.
  await expect.poll(() => store.getState().calendars).not.toBe(calendars);
  store.dispatch(setTitleInputValue('Новое'));
  const { stored, updatedFields } = await save();
  expect(updatedFields).toEqual(['title']);
  const { calendar, location, from, to } = event;
  expect(stored).toMatchObject({ title: 'Новое', calendar: { uid: calendar.uid }, location });
  // Converts the stored times to `Date` so that they compare by value with those of the event as
  // it was opened.
  expect([new Date(stored!.from), new Date(stored!.to)]).toEqual([from, to]);

  // The next new event uses the default calendar, not the calendar of this event.
  const { data } = await client.query({ query: CalendarsQuery });
  const byDefault = data!.calendars.find(({ isDefault }) => isDefault)!;
  // Switching the type again shows what a fresh form selects after another calendar was used for
  // editing.
  store.dispatch(formActionCreators.setType('create'));
  const { selectedCalendarOption } = store.getState().form.forms.create.calendars;
  expect(selectedCalendarOption.text).toBe(byDefault.title);
});

test('a form can be saved again after its save was cancelled', async () => {
  const { store, frontEnd, event, getForm } = await openEvent();
  const save = () => {
    // Without a `gqlHandleSubmit` callback, the update goes to the front end as an `edit:submit`
    // message.
    store.dispatch(editActionCreators.editSubmit({}));
    return frontEnd.receivedMessages.filter(([name]) => name === 'edit:submit');
  };
  store.dispatch(setTitleInputValue('Обед'));
  expect(save()).toHaveLength(1);
  // The form stays disabled after a submit until the front end answers.
  expect(getForm().isDisabled).toBe(true);

  frontEnd.emit('edit:submit:cancel');
  expect(getForm().isDisabled).toBe(false);
  // The messages accumulate, so the first save is at index 0 and the repeated one at index 1.
  expect(save()[1]).toEqual(['edit:submit', expect.objectContaining({ uid: event.uid, title: 'Обед' })]);

  // Success, unlike a cancellation, empties the form and asks the front end to close it.
  frontEnd.emit('edit:submit:success');
  expect(getForm().title).toBe('');
  expect(frontEnd.receivedMessages.map(([name]) => name)).toContain('closeNewForm');
});

test('forms end up in the same state if their handlers are loaded after the first screen', async () => {
  const { services } = createWorld();
  const whole = createFormStore(services, {}, formsEpic);
  // Leaves out the epic, so this store starts without its form handlers, while both get the same
  // load actions below.
  const split = createFormStore(services, {});
  for (const store of [whole, split]) loadFormData(store);
  await services.userService.fetch();
  await expect.poll(() => whole.getState().editEventPage.isDependenciesLoaded).toBe(true);
  // Proves that the late handlers matter: the forms differ until they are in place, so the final
  // comparison can't pass trivially.
  expect(split.getState().form).not.toEqual(whole.getState().form);
  // Runs the callback most recently given to the mocked `whenIdle`, which stands for the moment
  // after the first screen.
  vi.mocked(whenIdle).mock.lastCall![0]();
  // Both stores change until all requests are completed.
  await vi.waitFor(() => expect(split.getState()).toEqual(whole.getState()));
});
