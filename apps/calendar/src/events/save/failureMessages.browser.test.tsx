/*
 * Renders the save, delete, create and answer hooks for two events of the test world, lets one
 * request fail for the first event, and checks which later attempts take its toast away. Both
 * events report to the same messageManager, so the text of its container is what the test compares
 * throughout. The server is steered through `beforeRequest`, which first rejects and then never
 * settles.
 */
import { AttendeeStatus, type Event, FetchEventsQuery } from '@quillon/calendar-api';
import { addDays, addHours, startOfDay } from 'date-fns';
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { messageManager } from '../../components/toasts/MessageManager';
import { getFormStateFromEvent } from '../../helpers/eventForm/formStateBuilders';
import { toFormEvent } from '../../helpers/events/toFormEvent';
import { createTestWorld } from '../../testing/testWorld';
import { wrapForm } from '../../testing/wrapForm';
import { useCreateEvent } from '../create/useCreateEvent';
import { useDeleteEventWithPopup } from '../edit/useDeleteEventWithPopup';
import { useEventReaction } from '../reactions/useEventReaction';
import { useReactEvent } from '../reactions/useReactEvent';
import { useEditEventOnDrag } from './useEditEventOnDrag';

const tomorrow = addDays(startOfDay(new Date()), 1);

/** Returns a function for each type of request that can fail for an event. */
function useAttempts(event: Event) {
  const { uid, calendar } = event;
  // The title in front of the message shows which of the two events a toast belongs to.
  const onError = ({ message }: Error, onClick: () => void) =>
    messageManager.show({ error: `${event.title}: ${message}`, onClick });
  const move = useEditEventOnDrag({ onError, onCancel: () => {} });
  const { accept } = useReactEvent({ uid, calendarUid: calendar.uid, hidePopup: () => {} });
  return {
    // Moves the start but not the end, so an event from 10:00 to 11:00 would become one from 09:00
    // to 11:00.
    save: () => move({ event, newEvent: { ...event, from: addHours(event.from, -1) } }),
    remove: useDeleteEventWithPopup(toFormEvent(event)),
    create: useCreateEvent({ onError, onSuccess: () => {} }),
    answer: useEventReaction({
      uid,
      react: accept,
      status: AttendeeStatus.ACCEPTED,
      currentStatus: AttendeeStatus.NEEDS_ACTION,
      setPendingStatus: () => {},
      latestAttempt: { current: undefined },
      zorvanName: '',
      onError,
    }),
  };
}

// The newer attempt is of another kind than the failed one, so a toast that was tied to the kind
// of request instead of the event would fail here.
test.each([
  ['save', 'answer'],
  ['answer', 'remove'],
  ['remove', 'save'],
] as const)(
  'after a failure to %s, only an attempt for the same event hides "Повторить"',
  async (failing, newer) => {
    const { client, wrapper: World, server } = createTestWorld();
    const variables = { from: tomorrow, to: addDays(tomorrow, 1), firstAttendees: 100 };
    const { data } = await client.query({ query: FetchEventsQuery, variables });
    const open = async (title: string) => {
      const event = (data!.events as Event[]).find((one) => one.title === title)!;
      const { result } = await renderHook(() => useAttempts(event), {
        wrapper: wrapForm(World, getFormStateFromEvent(event)),
      });
      return result.current;
    };
    const event = await open('Защита проекта');
    const other = await open('Запись к стоматологу');
    const getMessage = () => messageManager.errorContainer!.textContent;

    server.beforeRequest = () => Promise.reject(new Error('Network Error'));
    event[failing]();
    await expect.poll(getMessage).toContain('Повторить');

    // These requests stay pending. No attempt for the other event can fail and show a "Повторить"
    // of its own, so the one found below must come from the first failure.
    server.beforeRequest = () => new Promise(() => {});
    for (const attempt of Object.values(other)) attempt();
    // Called when a calendar is saved. Only hides messages that aren't about an event.
    messageManager.hide();
    // That a toast stays can't be polled for, because the first look would already pass. The pause
    // gives a wrong hide time to show.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(getMessage()).toContain('Повторить');

    // This request doesn't settle either, so the toast has to go when the attempt starts, not when
    // it succeeds.
    event[newer]();
    await expect.poll(getMessage).toBe('');
  },
);
