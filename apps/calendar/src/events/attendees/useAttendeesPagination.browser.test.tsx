/*
 * Renders the attendees field in a browser against an in-memory server and checks how fetched
 * pages reach the form. `Form` supplies an Apollo client and a form state with three of 250
 * attendees, while `Field` connects that state to `Attendees` and prints two counts, which the
 * tests poll. The Apollo link answers attendee queries from `getPage` and records the requested
 * sizes. Module-level variables steer and observe the link, so they have to be reset before each
 * test.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client/core';
import { ApolloProvider } from '@apollo/client/react';
import { Access, AttendeeRole, AttendeeStatus } from '@quillon/calendar-api';
import { range } from 'es-toolkit';
import { features } from 'feature-registry';
import { useMemo, useState } from 'react';
import { defer, type Observable } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { PageLogger } from '../../common/logger/Logger';
import { getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import { mapToFormAttendees } from '../../helpers/eventForm/formStateBuilders';
import { VantrelProvider } from '../../hooks/useVantrel';
import { setTheme } from '../../testing/theme';
import { EventFormStateProvider, useEventFormState } from '../state/EventFormStateProvider';
import { Attendees } from './Attendees';

setTheme();

const email = (index: number) => `a${index}@example.org`;
const ATTENDEES_COUNT = 250;
/** The server may return fewer attendees than requested. */
let maxPageSize = ATTENDEES_COUNT;

/**
 * The cursor is the index of the last attendee already returned, so the default `-1` starts at 0.
 * With cursor `99` and size 1000, `start` is 100 and `end` is capped at 250, which gives indexes
 * 100 to 249 and no next page.
 */
function getPage(size: number, cursor = '-1') {
  const start = Number(cursor) + 1;
  const end = Math.min(start + Math.min(size, maxPageSize), ATTENDEES_COUNT);
  const edges = range(start, end).map((index) => ({
    node: {
      user: { email: email(index), name: '' },
      status: AttendeeStatus.ACCEPTED,
      role: AttendeeRole.REQUIRED,
    },
    cursor: String(index),
  }));
  return { edges, pageInfo: { hasNextPage: end < ATTENDEES_COUNT } };
}

let isFailing = false;
const pages: number[] = [];
const counters: string[] = [];

const link = new ApolloLink(
  ({ operationName, variables }) =>
    defer(async (): Promise<ApolloLink.Result> => {
      if (operationName === 'HolidaysQuery') return { data: { holidays: [] } };
      if (operationName === 'FreebusyQuery') return { data: { freebusy: [] } };
      if (operationName === 'FeaturesQuery') return { data: { user: { features: [] } } };
      // Operations not named here get an empty contact list, so only the attendees query reaches
      // the page bookkeeping below.
      if (operationName !== 'FetchAttendeesEvent') return { data: { contacts: { body: { contacts: [] } } } };
      // Recorded before the failure check, so a failed request leaves its size here too.
      pages.push(variables.firstAttendees);
      if (isFailing) throw new Error('Network Error');
      const attendeesConnection = getPage(variables.firstAttendees, variables.cursor);
      return { data: { event: { attendeesConnection } } };
    }) as Observable<ApolloLink.Result>,
);
/**
 * Joins the label parts with underscores, so `['attendees', 'fetch', 'failed']` is stored as
 * `attendees_fetch_failed`.
 */
const logger = { send: (label: string[]) => counters.push(label.join('_')) } as unknown as PageLogger;
const interval = { from: new Date(2099, 4, 12, 10), to: new Date(2099, 4, 12, 11) };
const organizer = { email: email(0), name: '' };

beforeEach(() => {
  isFailing = false;
  maxPageSize = ATTENDEES_COUNT;
  // The link and the logger hold on to these same arrays, so they are emptied in place.
  pages.length = 0;
  counters.length = 0;
  // With the flag off, `initiallyLoadAttendees` would request nothing and report the list as
  // loaded. The returned function switches it off again after each test, because the registry is
  // shared.
  features.extend({ 'attendees-pagination': { state: true, data: true } });
  return () => features.extend({ 'attendees-pagination': { state: false } });
});

/**
 * Changes made in the field go only to the current state, so the two printed counts can differ.
 * The `output` element has the implicit role `status`, by which `getCounts` finds it.
 */
function Field() {
  const { initialFormState, currentFormState, setCurrentFormState } = useEventFormState();
  const eventInterval = useMemo(() => interval, []);
  return (
    <>
      <Attendees
        mode="edit"
        access={Access.FULL}
        initialValue={initialFormState.attendees}
        initialAttendeesCount={initialFormState.attendeesCount}
        organizer={initialFormState.organizer}
        onChange={(attendees, deletedAttendees) =>
          setCurrentFormState((state) => ({ ...state, attendees, deletedAttendees }))
        }
        userEmail={email(0)}
        userWorkingDays={[]}
        userWorkingTime={{ from: '09:00', to: '18:00' }}
        eventInterval={eventInterval}
        currentEventUid="E"
        onApplyTimeSuggest={() => {}}
      />
      <output>{`${initialFormState.attendees.length} ${currentFormState.attendees.length}`}</output>
    </>
  );
}

/**
 * The client and the form state are created in state initialisers, so they survive rerenders, yet
 * each mounted form starts with an empty cache.
 */
function Form() {
  const [client] = useState(
    () => new ApolloClient({ cache: new InMemoryCache(), devtools: { enabled: false }, link }),
  );
  // Three attendees out of 250, together with `hasMoreAttendees`, make the form look only partly
  // loaded, which is what triggers the first request.
  const [eventFormState] = useState(() => {
    const state = getDefaultFormState();
    const attendees = mapToFormAttendees(getPage(3), email(0));
    const organized = { ...state.organizer, ...organizer };
    return {
      ...state,
      uid: 'E',
      attendees,
      organizer: organized,
      attendeesCount: ATTENDEES_COUNT,
      hasMoreAttendees: true,
    };
  });
  return (
    <VantrelProvider value={logger}>
      <ApolloProvider client={client}>
        <EventFormStateProvider initialState={{ eventFormState }}>
          <Field />
        </EventFormStateProvider>
      </ApolloProvider>
    </VantrelProvider>
  );
}

/** The numbers of attendees in the form's initial state and in its current state. */
const getCounts = () => page.getByRole('status').element().textContent;

test("opening the form loads the first page, opening the list the rest, keeping the user's changes", async () => {
  await render(<Form />);
  // The first page replaces the three initial attendees. Appending it would give 103.
  await expect.poll(getCounts).toBe('100 100');
  await page.getByRole('button', { name: `Удалить: ${email(1)}` }).click();
  await userEvent.keyboard(`new@example.org{Enter}`);
  // One attendee was removed and one added, so the current count is 250 - 1 + 1, the same as the
  // initial one.
  await expect.poll(getCounts).toBe('250 250');
  expect(pages).toEqual([100, 1000]);
});

test('all attendees are loaded, even if the server returns fewer at a time than requested', async () => {
  maxPageSize = 80;
  await render(<Form />);
  await expect.poll(getCounts).toBe('100 100');
  await page.getByText('И ещё 247 участников').click();
  await expect.poll(getCounts).toBe('250 250');
});

test('loading a page can be retried after a failure', async () => {
  await render(<Form />);
  await expect.poll(getCounts).toBe('100 100');
  isFailing = true;
  // The label counts the attendees beyond the first three: 250 - 3 = 247.
  await page.getByText('И ещё 247 участников').click();
  const retry = page.getByText('Повторить');
  // Waits until the failure is logged before `isFailing` is cleared below, otherwise the first
  // attempt might succeed and leave nothing to retry.
  await vi.waitUntil(() => counters.includes('attendees_fetch_failed'));
  const list = document.querySelector('[data-test-id=attendees-container] > div')!;
  list.scrollTop = list.scrollHeight;
  isFailing = false;
  await retry.click();
  await expect.poll(getCounts).toBe('250 250');
  expect(retry.query()).toBeNull();
});
