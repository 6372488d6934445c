/*
 * Runs the calendar hooks together with the client and server of a test world, and checks what the
 * user's list shows after each change. The first three tests share `setUp`, which renders listing,
 * creating and deleting in one hook, so that a change can be followed until it reaches the list.
 * The last test edits a calendar with its members and counts the requests. Several checks poll,
 * because the list is updated by refetches and not by the mutation's own result.
 */
import { Access, AccessInput, CalendarQuery, CalendarsQuery } from '@quillon/calendar-api';
import { print } from 'graphql';
import { expect, onTestFinished, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { getEditCalendarFormState } from './getEditCalendarFormState';
import { useCalendar } from './useCalendar';
import { useCalendars } from './useCalendars';
import { useCreateCalendar } from './useCreateCalendar';
import { useDeleteCalendar } from './useDeleteCalendar';
import { useUpdateCalendarWithAttendees } from './useUpdateCalendarWithAttendees';

const refetch = { refetchQueries: [CalendarsQuery] };
const unknownPerson = { email: 'nobody@nowhere.example', name: 'Никто' };

async function setUp() {
  const world = createTestWorld();
  const hook = await renderHook(
    () => ({
      // Uses another query than `refetch`, like the calendars page.
      ...useCalendars(),
      ...useCreateCalendar(refetch),
      ...useDeleteCalendar(refetch),
    }),
    { wrapper: world.wrapper },
  );
  // Reads `hook.result.current` on each call, so that polling sees the latest render and not the
  // one from the setup.
  const titles = () => hook.result.current.calendars.map(({ title }) => title);
  return { ...world, ...hook, titles };
}

test('sharing a new calendar with somebody unknown creates it, and the error names that person', async () => {
  const { result, titles } = await setUp();
  await expect.poll(() => result.current.loading).toBe(false);
  const { createCalendar } = result.current;
  const calendar = { uid: 'NEW', title: 'Дача', color: '#FFEF9D' };
  const knownPerson = { email: 'p.kozlov@example.com', name: 'Пётр Козлов' };
  await expect(
    createCalendar({
      ...calendar,
      attendees: [
        { ...knownPerson, access: AccessInput.WRITE },
        { ...unknownPerson, access: AccessInput.READ },
      ],
    }),
  ).rejects.toMatchObject({
    message: 'partial update of attendees',
    extraInfo: { failedToAdd: [unknownPerson] },
  });
  // The rejection doesn't undo the creation. With `errorPolicy: 'all'` the response keeps its data
  // next to the error, so the list is refetched before the error is thrown.
  await expect.poll(titles).toContain('Дача');
  await result.current.deleteCalendar('NEW');
  await expect.poll(titles).not.toContain('Дача');
});

test('creating a calendar succeeds even if the list cannot be refetched', async () => {
  const { result, server, titles } = await setUp();
  await expect.poll(titles).not.toHaveLength(0);
  const calendar = { uid: 'NEW', title: 'Дача', color: '#FFEF9D' };
  // Fails only the refetch of the list, not the mutation. Its rejection is absorbed by
  // `Promise.allSettled`, so the creation still resolves.
  server.beforeRequest = async ({ operationName }) => {
    if (operationName === 'CalendarsQuery') throw new Error('Network Error');
  };
  await expect(result.current.createCalendar(calendar)).resolves.toMatchObject({
    data: { createCalendar: { uid: 'NEW' } },
  });
  // Now the mutation itself fails, which must reject, and `loading` must still return to false.
  server.beforeRequest = async () => {
    throw new Error('Network Error');
  };
  await expect(result.current.createCalendar(calendar)).rejects.toMatchObject({ message: 'Network Error' });
  await expect.poll(() => result.current.loading).toBe(false);
});

test('a new calendar is listed a little later if the first list was loaded from an outdated replica', async () => {
  const { result, server, titles } = await setUp();
  await expect.poll(titles).not.toHaveLength(0);
  // Taken before the creation, so this response lacks the new calendar.
  const outdatedList = await server.execute({ query: print(CalendarsQuery) });
  const { execute } = server;
  // The first call is the mutation and reaches the real server; the second is the refetch right
  // after it and gets the outdated list. Later calls fall back to the real implementation.
  vi.spyOn(server, 'execute').mockImplementationOnce(execute).mockResolvedValueOnce(outdatedList);
  // Must come before the creation, which schedules the second refetch with `setTimeout` as soon as
  // it ends.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());

  await result.current.createCalendar({ uid: 'NEW', title: 'Дача', color: '#FFEF9D' });
  expect(titles()).not.toContain('Дача');
  // Five seconds is the delay of the second refetch, whose response contains the calendar.
  await vi.advanceTimersByTimeAsync(5000);
  await expect.poll(titles).toContain('Дача');
});

test('a calendar changes together with its members in one request; the error names who is unknown', async () => {
  const { client, requests, wrapper } = createTestWorld();
  const { data } = await client.query({ query: CalendarsQuery });
  // More than three members are needed: the first stays as the owner, the second changes its
  // access, and the rest are removed.
  const { uid } = data!.calendars.find(({ attendees }) => attendees.length > 3)!;
  const { result } = await renderHook(
    () => ({ ...useCalendar(uid), ...useUpdateCalendarWithAttendees(true) }),
    { wrapper },
  );
  await expect.poll(() => result.current.calendar).toBeTruthy();
  const state = () => getEditCalendarFormState(result.current.calendar!);
  const before = state();
  const [owner, changed, ...removed] = before.attendees;
  const makeMember = (email: string, name: string) => ({ user: { email, name }, access: Access.READ });
  const knownPerson = makeMember('s.pavlov@example.com', 'Сергей Павлов');
  const unknown = makeMember(unknownPerson.email, unknownPerson.name);
  const attendees = [unknown, owner!, { ...changed!, access: Access.READ }, knownPerson];

  // Drops the requests that loaded the calendar, so that only those of the update are counted.
  requests.length = 0;
  const { updateCalendar } = result.current;
  const options = { extraInfo: { failedToAdd: [unknownPerson] } };
  await expect(updateCalendar(uid, before, { ...before, title: 'Новое', attendees })).rejects.toMatchObject(
    options,
  );
  expect(requests.map(({ operationName }) => operationName)).toEqual(['UpdateCalendar']);
  // Only the title differs among the calendar's own fields, so no other field is sent.
  expect(requests[0]!.variables.calendar).toEqual({ title: 'Новое' });

  // The update hook was given no `refetchQueries`, so the form state would otherwise still show
  // the old members.
  await client.refetchQueries({ include: [CalendarQuery] });
  expect(state().title).toBe('Новое');
  expect(removed).toHaveLength(2);
  expect(state().attendees.map(({ user, access }) => [user.email, access])).toEqual([
    [owner!.user.email, Access.FULL],
    [changed!.user.email, Access.READ],
    [knownPerson.user.email, Access.READ],
  ]);

  requests.length = 0;
  // Only members differ here, so the request is an operation without the calendar's own fields.
  await updateCalendar(uid, state(), { ...state(), attendees: [owner!] });
  expect(requests.map(({ operationName }) => operationName)).toEqual(['UpdateCalendarAttendees']);
  // Equal states give nothing to send: the result is null and the count of requests stays at one.
  await expect(updateCalendar(uid, before, before)).resolves.toBeNull();
  expect(requests).toHaveLength(1);
});
