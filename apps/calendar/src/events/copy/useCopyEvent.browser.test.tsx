/*
 * Runs the copy hook in a real form state against a test server. `openEvent` loads an event, puts
 * it into the form and returns `copy` along with a getter for the form. The tests then check what
 * the copied form holds, whether the server accepts it, and that a failed load leaves the original
 * open.
 */
import {
  ApolloLocalStateQuery,
  CalendarsQuery,
  CreateEventMutation,
  type Event,
  FetchEventsQuery,
} from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { getFormStateFromEvent } from '../../helpers/eventForm/formStateBuilders';
import { createTestWorld } from '../../testing/testWorld';
import { wrapForm } from '../../testing/wrapForm';
import { mapToCreateMutation } from '../create/mapToCreateMutation';
import { useEventFormState } from '../state/EventFormStateProvider';
import { useCopyEvent } from './useCopyEvent';

async function openEvent() {
  const { client, wrapper: World, server } = createTestWorld();
  const from = addDays(startOfDay(new Date()), 1);
  // Requests one attendee at most, so copying has to load the full list first. The test with the
  // failing server relies on that request.
  const variables = { from, to: addDays(from, 1), firstAttendees: 1 };
  const { data } = await client.query({ query: FetchEventsQuery, variables });
  const event = (data!.events as Event[]).find(({ title }) => title === 'Защита проекта')!;
  const onClose = vi.fn();
  // Both hooks run in one component and so share one form state. `getForm` reads `result.current`
  // anew, because a form object taken before the copy would be outdated.
  const { result, act } = await renderHook(() => ({ form: useEventFormState(), ...useCopyEvent(onClose) }), {
    wrapper: wrapForm(World, getFormStateFromEvent(event)),
  });
  const copy = () => act(() => result.current.handleCopyEvent());
  return { event, client, act, server, onClose, copy, getForm: () => result.current.form };
}

test('a copy is a new event at the next full hour, with everybody but the user', async () => {
  const { event, copy, getForm, onClose } = await openEvent();
  await copy();
  const { currentFormState, isDisabled, mode, metrics } = getForm();
  expect(onClose).toHaveBeenCalledOnce();
  expect({ isDisabled, mode, metrics }).toEqual({
    isDisabled: false,
    mode: 'create',
    metrics: { create: { createContent: 'copy_event_button' } },
  });
  expect(currentFormState).toMatchObject({ title: event.title, recurrence: { freq: 'never' } });
  expect(currentFormState.uid).not.toBe(event.uid);
  expect(currentFormState.cloudAttaches).toHaveLength(2);
  const emails = currentFormState.attendees.map(({ email }) => email);
  // The organizer is the user here, and the copy leaves the user out, hence one less than the
  // event's count.
  expect(emails).toHaveLength(event.attendeesCount - 1);
  expect(emails).not.toContain(event.organizer.email);
  expect(currentFormState.from.getMinutes()).toBe(0);
  // A copy lasts 30 minutes, however long the original is.
  expect(currentFormState.to.getTime() - currentFormState.from.getTime()).toBe(30 * 60_000);
});

test('a copy without reminders of its own has those of the calendar, and can be saved', async () => {
  const { client, act, copy, getForm } = await openEvent();
  const { data } = await client.query({ query: CalendarsQuery });
  const activeCalendarUid = data!.calendars.find(({ reminders }) => reminders.length > 0)!.uid;
  // Makes a calendar with reminders the active one, since the copy falls back to the active
  // calendar's reminders when the event's own are null or undefined.
  const localState = { activeCalendarUid, updatedEventIntervals: [] };
  await act(async () => void client.writeQuery({ query: ApolloLocalStateQuery, data: localState }));
  await copy();
  const input = mapToCreateMutation(getForm().currentFormState);
  expect(input.reminders).not.toHaveLength(0);
  // Has no expectation of its own: the test fails if the mutation rejects.
  await client.mutate({ mutation: CreateEventMutation, variables: { input } });
});

test('an event whose attendees cannot be loaded is not copied, and its form stays usable', async () => {
  const { event, server, copy, getForm, onClose } = await openEvent();
  // Set after `openEvent`, so that the event itself can still be loaded.
  server.beforeRequest = () => Promise.reject(new Error('Network Error'));
  await copy();
  expect(onClose).not.toHaveBeenCalled();
  expect(getForm()).toMatchObject({ isDisabled: false, currentFormState: { uid: event.uid } });
});
