/*
 * Runs the attendee picker in a real browser against a fake server and checks the statuses on the
 * chips, the warning about busy people, the offered slots and the requests sent. A wrapper
 * component mounts the picker with its providers, and its GraphQL client passes each operation to
 * one function that answers from module-level variables and records what was asked. Tests set
 * those variables before the request they should affect, act as a user would, then compare short
 * text summaries. The variables are shared between tests, so they are reset before each one.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client/core';
import { ApolloProvider } from '@apollo/client/react';
import { Access, AttendeeStatus, type DateRange, WeekDayName } from '@quillon/calendar-api';
import { useState } from 'react';
import { from, type Observable } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageLogger } from '../../common/logger/Logger';
import { type FormAttendee, makeNoNameAttendee } from '../../helpers/attendees/FormAttendee';
import { VantrelProvider } from '../../hooks/useVantrel';
import { setTheme } from '../../testing/theme';
import { EventFormStateProvider } from '../state/EventFormStateProvider';
import { Attendees, type AttendeesProps } from './Attendees';

setTheme();

/** A Tuesday far from today. */
const at = (hours: number) => new Date(2099, 4, 12, hours);
/**
 * A one-hour interval: slot(10) lasts from 10:00 to 11:00, which is also the initial event time in
 * the form.
 */
const slot = (hours: number) => ({ from: at(hours), to: at(hours + 1) });

/** Busy times by e-mail, as pairs of start and end hours. */
let busy: Record<string, [number, number][]> = {};
/** Lets tests delay the responses with busy times. */
let beforeResponse = async (_emails: string[]): Promise<unknown> => undefined;
const freeBusyRequests: string[] = [];
/** The texts searched for in the address book. Empty for the whole list. */
const searches: string[] = [];

async function execute({ operationName, variables }: ApolloLink.Operation): Promise<ApolloLink.Result> {
  if (operationName === 'HolidaysQuery') return { data: { holidays: [] } };
  if (operationName === 'FeaturesQuery') return { data: { user: { features: [] } } };
  // Whatever isn't one of the three named queries is answered as an address book search, so a new
  // query in the picker would show up as an extra entry in the searches. The same three contacts
  // are returned for any search text.
  if (operationName !== 'FreebusyQuery') {
    searches.push(new URLSearchParams(variables.queryParams).get('search') ?? '');
    const contacts = ['anna', 'Boris', 'vera'].map((name) => ({
      id: name,
      display_name: name,
      emails: [`${name}@example.org`],
      nick: name,
    }));
    return { data: { contacts: { body: { contacts } } } };
  }
  const emails: string[] = variables.forUsers;
  freeBusyRequests.push(`${emails.join()}${variables.excludeUID ? ` without ${variables.excludeUID}` : ''}`);
  // The answer is built before the wait below, so it holds the busy times from the moment of the
  // request. Tests can therefore change them while earlier responses are still pending. Busy times
  // are looked up by the exact spelling in the request, but the answer has the address in lower
  // case, so the picker has to match them regardless of case.
  const freebusy = emails.map((user) => ({
    user: user.toLowerCase(),
    freebusy: (busy[user] ?? []).map(([start, end]) => ({
      from: at(start).toISOString(),
      to: at(end).toISOString(),
    })),
  }));
  // A rejection here makes the whole operation fail, which is how a network error is simulated.
  await beforeResponse(emails);
  return { data: { freebusy } };
}

const me = { email: 'me@example.org', name: 'Я' };
const boss = { email: 'boss@example.org', name: 'Глава' };
/**
 * An attendee of an existing event. The given fields come last and override the defaults.
 */
const saved = (email: string, fields: Partial<FormAttendee> = {}): FormAttendee => ({
  ...makeNoNameAttendee(`${email}@example.org`),
  isVirtual: false,
  ...fields,
});

/** The arguments of the last `onChange` call as text, and the number of calls. */
let written = '';
let writes = 0;

// The arrays are emptied in place, because they are constants that the fake server keeps pushing
// to.
beforeEach(() => {
  busy = {};
  beforeResponse = async () => undefined;
  freeBusyRequests.length = 0;
  searches.length = 0;
  written = '';
  writes = 0;
});

const everyDay = Object.values(WeekDayName);
const workingTime = { from: '09:00', to: '18:00' };
/**
 * A single array, so that re-rendering the form passes the same reference. Tests that imitate a
 * reload pass a copy of their list instead.
 */
const nobody: FormAttendee[] = [];

function Form(props: Partial<AttendeesProps>) {
  // The client is kept in state, so re-renders reuse it together with its cache.
  const [client] = useState(
    () =>
      new ApolloClient({
        cache: new InMemoryCache(),
        devtools: { enabled: false },
        link: new ApolloLink((operation) => from(execute(operation)) as Observable<ApolloLink.Result>),
      }),
  );
  const [eventInterval, setEventInterval] = useState<DateRange>(() => slot(10));
  return (
    <VantrelProvider value={{ send() {} } as unknown as PageLogger}>
      <ApolloProvider client={client}>
        <EventFormStateProvider>
          <Attendees
            mode="create"
            access={Access.FULL}
            initialValue={nobody}
            initialAttendeesCount={props.initialValue?.length || 1}
            organizer={me}
            onChange={(attendees, deleted) => {
              writes += 1;
              written = [attendees.map(({ email }) => email.split('@')[0]), ...deleted].join(' -');
            }}
            userEmail={me.email}
            userWorkingDays={everyDay}
            userWorkingTime={workingTime}
            calendarOwner={me}
            eventInterval={eventInterval}
            currentEventUid="E"
            onApplyTimeSuggest={setEventInterval}
            {...props}
          />
        </EventFormStateProvider>
        <button type="button" onClick={() => setEventInterval(slot(14))}>
          14:00
        </button>
      </ApolloProvider>
    </VantrelProvider>
  );
}

const getInput = () => page.getByPlaceholder('Выберите участников');
/**
 * Statuses of the chips in page order, such as "free,busy".
 */
const getStatuses = () =>
  [...document.querySelectorAll<HTMLElement>('[data-attendee-status]')]
    .map(({ dataset }) => dataset.attendeeStatus)
    .join();
/**
 * Returns undefined if no warning is shown.
 */
const getWarning = () => document.querySelector('[data-test-id=busy-warning]')?.textContent;
const add = async (email: string) => {
  await getInput().click();
  await userEvent.keyboard(`${email}{Enter}`);
};

test('busy attendees are marked, and selecting a free slot moves the event', async () => {
  busy['ivan@example.org'] = [[9, 12]];
  await render(<Form />);
  await add('Ivan@Example.org.');
  await expect.poll(getWarning).toBe('1\u00a0участник занят. Свободное время:');
  expect([getStatuses(), written, freeBusyRequests]).toEqual([
    'free,busy',
    'me,ivan',
    ['me@example.org', 'ivan@example.org'],
  ]);
  // Close the list of contacts, which covers the slots.
  await userEvent.keyboard('{Tab}');
  // Ivan is busy from 9:00 to 12:00, so this slot is free. Clicking it sets the form's event time
  // through onApplyTimeSuggest, after which nobody overlaps the event and the warning goes away.
  await page.getByRole('button', { name: /12:00 - 13:00/ }).click();
  await expect.poll(getStatuses).toBe('free,free');
  expect(getWarning()).toBeUndefined();
});

test('free slots also suit the organizer, who changes with the calendar', async () => {
  // Ivan and the user are busy from 9:00 to 13:00 between them, so the first common slot starts at
  // 13:00. With the other owner, 9:00 to 11:00 and 13:00 to 18:00 are taken, which leaves 11:00.
  busy = { 'ivan@example.org': [[9, 11]], 'me@example.org': [[11, 13]], 'boss@example.org': [[13, 18]] };
  const getSlot = () => page.getByRole('button', { name: / - / }).first().query()?.textContent;
  const { rerender } = await render(<Form />);
  await add('ivan@example.org');
  await expect.poll(getSlot).toContain('13:00 - 14:00');
  await rerender(<Form calendarOwner={boss} />);
  await expect.poll(getSlot).toContain('11:00 - 12:00');
  await rerender(<Form />);
  await expect.poll(getSlot).toContain('13:00 - 14:00');
});

test('selecting another calendar makes its owner the organizer, even if the user was loaded late', async () => {
  // An empty e-mail stands for a user who hasn't been loaded yet.
  const { rerender } = await render(<Form userEmail="" />);
  await rerender(<Form />);
  await add('anna@example.org');
  expect(written).toBe('me,anna');
  await rerender(<Form calendarOwner={boss} />);
  expect(written).toBe('boss,anna');
});

test('emails are compared case-insensitively, and keep their spelling when added again', async () => {
  busy = { 'Boris@example.org': [[10, 11]] };
  const initialValue = [{ ...saved('me'), isOrganizer: true }, saved('Boris')];
  await render(<Form mode="edit" initialValue={initialValue} />);
  await page.getByText('+ Добавить участников').click();
  await userEvent.keyboard('boris@example.org{Enter}');
  // Adding the same address in lower case neither duplicates the attendee nor sends another
  // request. Both saved attendees were requested together, without the event being edited, as
  // otherwise it would make them busy.
  expect([written, freeBusyRequests]).toEqual(['me,Boris', ['me@example.org,Boris@example.org without E']]);
  await expect.poll(getStatuses).toBe('free,busy');
  await page.getByRole('button', { name: 'Удалить: Boris@example.org' }).click();
  expect(written).toBe('me -Boris@example.org');
  await userEvent.keyboard('boris@example.org{Enter}');
  // The address stays among the deleted ones even after it is added again, and it gets back the
  // spelling it was saved with.
  expect(written).toBe('me,Boris -Boris@example.org');
  await expect.poll(() => freeBusyRequests.at(-1)).toBe('Boris@example.org without E');
});

test('busy attendees stay marked when the same attendees are reloaded', async () => {
  busy = { 'me@example.org': [[10, 11]], 'anna@example.org': [[9, 12]] };
  const initialValue = [{ ...saved('me'), isOrganizer: true }, saved('anna')];
  const { rerender } = await render(<Form mode="edit" initialValue={initialValue} />);
  await expect.poll(getStatuses).toBe('busy,busy');
  // The copy has the same attendees but a new reference, as after a reload. The statuses are then
  // read without polling, so they must still be there right after the re-render.
  await rerender(<Form mode="edit" initialValue={[...initialValue]} />);
  expect([getStatuses(), getWarning()?.slice(0, 1)]).toEqual(['busy,busy', '2']);
});

test("the user's response to an open invitation is shown in the list of attendees", async () => {
  const initialValue = [
    saved('boss', { isOrganizer: true, status: 'accepted' }),
    saved('me', { status: 'tentative' }),
    saved('anna', { status: 'tentative' }),
  ];
  const invitation = { mode: 'edit', access: Access.WRITE, initialValue, organizer: boss } as const;
  const { rerender } = await render(<Form {...invitation} status={AttendeeStatus.TENTATIVE} />);
  await expect.poll(getStatuses).toBe('accepted,tentative,tentative');
  // Only the status prop changes here, while the list still says "tentative" for the user. The
  // prop must win for the user's own chip and leave Anna's alone.
  await rerender(<Form {...invitation} status={AttendeeStatus.DECLINED} />);
  await expect.poll(getStatuses).toBe('accepted,declined,tentative');
  // If the form is saved after the response, it gets a new list.
  await rerender(<Form {...invitation} initialValue={[...initialValue]} status={AttendeeStatus.DECLINED} />);
  await expect.poll(getStatuses).toBe('accepted,declined,tentative');
});

test('attendees can be added to an event that does not list its organizer, without adding the organizer', async () => {
  await render(<Form mode="edit" organizer={boss} />);
  await page.getByPlaceholder('Выберите участников').click();
  expect(document.querySelector('[data-attendee-status]')?.textContent).toBe('Глава\u00a0— организатор');
  // Showing the organizer's chip must not count as a change made by the user.
  expect(writes).toBe(0);
  await userEvent.keyboard('anna@example.org{Enter}');
  expect(written).toBe('anna');
});

test('busy times for a previous event time are ignored, all others are applied', async () => {
  const responses: Record<string, () => void> = {};
  beforeResponse = (emails) =>
    new Promise<void>((resolve) => {
      responses[`${emails.length} ${emails[0]}`] = resolve;
    });
  await render(<Form />);
  busy = { 'a@example.org': [[10, 11]], 'b@example.org': [[10, 11]] };
  await add('a@example.org');
  await add('b@example.org');
  // The organizer and the two added attendees are requested separately, which makes three pending
  // responses.
  await vi.waitUntil(() => Object.keys(responses).length === 3);
  responses['1 b@example.org']!();
  // Only the last response has arrived, and it is applied without waiting for the earlier ones.
  await expect.poll(getStatuses).toBe('free,free,busy');
  // Nobody is busy at 14:00.
  busy = {};
  // The match is exact because the names of slot buttons may contain this time too. Changing the
  // event time requests all three attendees at once.
  await page.getByRole('button', { name: '14:00', exact: true }).click();
  await vi.waitUntil(() => responses['3 me@example.org']);
  busy = { 'c@example.org': [[14, 15]] };
  await page.getByText('+ Добавить участников').click();
  await add('c@example.org');
  await vi.waitUntil(() => responses['1 c@example.org']);
  // The responses arrive in reverse order. The one for all three must not erase the newer result
  // for the fourth attendee, and the last one belongs to the old event time.
  responses['1 c@example.org']!();
  responses['3 me@example.org']!();
  responses['1 a@example.org']!();
  await expect.poll(getStatuses).toBe('free,free,free,busy');
});

test('busy times are requested again after a failure, and no slots are offered until then', async () => {
  busy = { 'a@example.org': [[9, 12]], 'b@example.org': [[9, 13]] };
  await render(<Form />);
  await add('a@example.org');
  await expect.poll(getWarning).toBe('1\u00a0участник занят. Свободное время:');

  let respond = () => {};
  // Fails the first request, then replaces itself so that the next one waits until the test calls
  // respond.
  beforeResponse = () => {
    beforeResponse = () =>
      new Promise<void>((resolve) => {
        respond = resolve;
      });
    return Promise.reject(new Error('Network Error'));
  };
  await add('b@example.org');
  // The second attendee's busy times are unknown, so a slot offered now might not suit everybody.
  await expect.poll(getWarning).toBe('1\u00a0участник занят.');
  // Requests for the organizer and the two attendees come first, the last of which fails, so the
  // fourth is the retry.
  await vi.waitUntil(() => freeBusyRequests.length === 4, 30_000);
  respond();
  await expect.poll(getWarning).toBe('2\u00a0участника заняты. Свободное время:');
  expect(getStatuses()).toBe('free,busy,busy');
});

test('contacts are offered until they are selected', async () => {
  await render(<Form />);
  await getInput().click();
  await page.getByRole('option', { name: /anna/ }).click();
  expect(written).toBe('me,anna');
  const getOptions = () => page.getByRole('option').elements().length;
  // Two of the three contacts are left, as the selected one is no longer offered.
  await expect.poll(getOptions).toBe(2);
});

test('pasting emails searches once for the remaining text, which stays when attendees are reloaded', async () => {
  const initialValue = [{ ...saved('me'), isOrganizer: true }];
  const { rerender } = await render(<Form mode="edit" initialValue={initialValue} />);
  await getInput().fill('a@example.org, b@example.org, c@example.org, vera');
  await userEvent.keyboard('{Enter}');
  // On a slow machine, there is also a search for the whole text before Enter is pressed.
  const getSearches = () => searches.filter((text) => !text.includes(','));
  // The empty search comes from opening the list. The three complete addresses become attendees,
  // and only the rest of the text is searched for.
  await expect.poll(getSearches).toEqual(['', 'vera']);
  await rerender(<Form mode="edit" initialValue={[...initialValue]} />);
  await expect.poll(getSearches).toEqual(['', 'vera', 'vera']);
  // The reloaded list has only the user, yet the attendees added since then are kept.
  expect([written, (getInput().element() as HTMLInputElement).value]).toEqual(['me,a,b,c', 'vera']);
});
