import {
  AccessInput,
  CalendarsQuery,
  CalendarType,
  CheckImportCalendarUrlQuery,
  CreateCalendarMutation,
  CreateSyncedCalendarMutation,
  PublicCalendarsQuery,
  UserQuery,
} from '@quillon/calendar-api';
import { print } from 'graphql';
import { beforeEach, expect, it } from 'vitest';
import { publicCalendarIcons } from './index';
import { createTestBackend } from './testing';

let backend: ReturnType<typeof createTestBackend>;
// Tests create, change and delete calendars, so sharing one back end would make their results
// depend on their order.
beforeEach(() => {
  backend = createTestBackend();
});

/**
 * Queries again on every call, so it shows the effect of earlier mutations, and uses whichever
 * back end is current. Returns undefined if no calendar has the title, which the tests use to
 * prove a removal.
 */
async function calendarNamed(title: string) {
  const { calendars } = await backend.request(CalendarsQuery);
  return calendars.find((calendar) => calendar.title === title);
}

/**
 * One member is a known user and the other is not, so that creation succeeds only in part.
 */
const input = {
  uid: 'NEW',
  title: 'Дача',
  color: '#86DE8C',
  attendees: [
    { email: 'p.kozlov@example.com', access: AccessInput.WRITE },
    { email: 'nobody@example.org', access: AccessInput.READ },
  ],
};

it('creates a calendar and reports that some members do not exist', async () => {
  const { body } = await backend.send(print(CreateCalendarMutation), { input });
  // The answer carries both an error and data: the unknown address is left out, but the calendar
  // is still created. Its members start with Анна Соколова, who is not in the input, followed by
  // the one known address.
  expect(body.errors?.map(({ message }) => message)).toEqual(['partial update of attendees']);
  expect(body.data).toMatchObject({
    createCalendar: {
      uid: 'NEW',
      attendees: [{ user: { name: 'Анна Соколова' } }, { user: { name: 'Пётр Козлов' } }],
    },
  });
});

it('changes members one by one and names the alias of each that failed', async () => {
  const work = await calendarNamed('Работа');
  // Aliases allow the same mutation field twice in one request. GraphQL runs the top-level fields
  // of a mutation one after another, and one that fails does not undo the others if its type is
  // nullable.
  const { body } = await backend.send(
    `mutation UpdateCalendarAttendees(
      $memberCalendarUid: UID!, $deleteAttendee0Email: String!
      $addAttendee0Email: String!, $addAttendee1Email: String!, $changeAttendee0Email: String!
    ) {
      deleteAttendee0: deleteCalendarAttendee(uid: $memberCalendarUid, attendee: $deleteAttendee0Email) { user { email } }
      addAttendee0: appendCalendarAttendee(uid: $memberCalendarUid, attendee: {email: $addAttendee0Email, access: READ}) { user { email } }
      addAttendee1: appendCalendarAttendee(uid: $memberCalendarUid, attendee: {email: $addAttendee1Email, access: READ}) { user { email } }
      changeAttendee0: changeCalendarAttendee(uid: $memberCalendarUid, attendee: {email: $changeAttendee0Email, access: WRITE}) { user { email } }
    }`,
    {
      memberCalendarUid: work?.uid,
      deleteAttendee0Email: 'p.kozlov@example.com',
      addAttendee0Email: 'nobody@example.org',
      addAttendee1Email: 's.pavlov@example.com',
      changeAttendee0Email: 'o.lebedeva@example.com',
    },
  );
  // The path holds the alias, not the field name, so a client can tell which of the two additions
  // failed. The array must match in length, so a second error would fail the test.
  expect(body.errors).toMatchObject([
    { message: 'attendee was not found by value ', path: ['addAttendee0'] },
  ]);
  const members = (await calendarNamed('Работа'))?.attendees.map(
    ({ user, access }) => `${user.name} ${access}`,
  );
  // Пётр is gone, Ольга now has WRITE and Сергей is appended at the end. Ирина was not named in
  // the request and keeps READ, and the unknown address adds nobody.
  expect(members).toEqual([
    'Анна Соколова FULL',
    'Ольга Лебедева WRITE',
    'Ирина Зайцева READ',
    'Сергей Павлов READ',
  ]);
});

it('keeps accepted shared calendars and removes declined ones', async () => {
  // Both are looked up before reacting, because a declined calendar can no longer be found by its
  // title.
  const [birthdays, trip] = [
    await calendarNamed('Дни рождения отдела'),
    await calendarNamed('Поездка в Карелию'),
  ];
  const react = (uid?: string, status?: string) =>
    backend.request(
      'mutation ($uid: UID!, $status: CalendarReaction!) { reactCalendar0: reactCalendar(input: {uid: $uid, status: $status}) { uid } }',
      { uid, status },
    );
  await react(birthdays?.uid, 'ACCEPT');
  await react(trip?.uid, 'DECLINE');
  expect((await calendarNamed('Дни рождения отдела'))?.status).toBe('ACCEPTED');
  expect(await calendarNamed('Поездка в Карелию')).toBeUndefined();
});

it('ends the tutorial with the public calendars that were chosen', async () => {
  // Replaces the back end from beforeEach with one whose user has not done the tutorial yet.
  backend = createTestBackend({ set: 'new-user' });
  expect((await backend.request(UserQuery)).user.tutorial).toBe('START_SCREEN');
  const { publicCalendars } = await backend.request(PublicCalendarsQuery);
  // An image is a key into the icons, not the picture itself. A key without an icon gives
  // undefined instead of true, and fails the check.
  expect(publicCalendars.every(({ image }) => publicCalendarIcons[image]?.startsWith('<svg'))).toBe(true);

  const [chosen] = publicCalendars;
  // Subscribes and completes the tutorial in one request, so both effects are checked below.
  await backend.request(
    `mutation TutorialUpdate($tutorial: TutorialState, $subscribeUid0: UID!) {
      subscribeToPublicCalendar0: subscribeToPublicCalendar(uid: $subscribeUid0) { uid title }
      updateUser(update: {tutorial: $tutorial}) { tutorial }
    }`,
    { tutorial: 'COMPLETED', subscribeUid0: chosen?.uid },
  );
  expect((await backend.request(UserQuery)).user.tutorial).toBe('COMPLETED');
  expect((await calendarNamed(chosen?.title ?? ''))?.type).toBe(CalendarType.HOLIDAYS);

  // Deleting by the public calendar's uid takes it off the user's list again.
  await backend.request(
    'mutation TutorialUpdate($deleteUid0: String!) { deleteCalendar0: deleteCalendar(uid: $deleteUid0) }',
    { deleteUid0: chosen?.uid },
  );
  expect(await calendarNamed(chosen?.title ?? '')).toBeUndefined();
});

// Each row gives a URL and the error expected for it; both also fill the placeholders in the
// test's title.
it.each([
  ['https://example.com/missing.ics', 'cannot get remote file'],
  ['https://example.com/broken.ics', 'the file is not a valid ics'],
  ['https://example.com/huge.ics', 'remote file is too big'],
  ['https://example.com/many-events.ics', 'too many events in remote file'],
  ['https://courses.example.com/schedule.ics', 'external_calendar already exists'],
])('refuses to import %s: %s', async (url, message) => {
  await expect(backend.request(CheckImportCalendarUrlQuery, { url })).rejects.toThrow(message);
});

it('imports a calendar as read-only', async () => {
  const sync = { URL: 'https://example.com/section.ics' };
  // The check passes if it does not reject, unlike for the URLs above. The same URL is then used
  // to create the calendar.
  await backend.request(CheckImportCalendarUrlQuery, { url: sync.URL });
  await backend.request(CreateSyncedCalendarMutation, {
    sync,
    input: { uid: 'SYNCED', title: 'Секция', color: '#fff' },
  });
  // The input names neither type nor access; the back end sets both for a synced calendar.
  expect(await calendarNamed('Секция')).toMatchObject({ type: CalendarType.LOCKED, access: 'READ' });
});

it('only finds a user after they have signed up', async () => {
  const email = 'n.makarov@example.com';
  // The third argument makes the request on behalf of another user. The same query runs before and
  // after signing up, so only createUser can explain the different answers.
  const read = () => backend.send('{ user { name } calendars { title } }', {}, email);
  expect((await read()).body.errors?.[0]?.message).toBe('user not exists');
  await backend.send('mutation CreateUser { createUser { email } }', {}, email);
  // The mutation sent no name, so it comes from what the back end knows about this address.
  expect((await read()).body.data).toMatchObject({ user: { name: 'Никита Макаров' } });
});
