/*
 * Checks which buttons the footer shows for combinations of access, response, event source and
 * unsaved changes, and which addresses the email to all attendees gets. `open` fetches an event
 * from the test world, replaces the fields that a case is about and renders the footer for it. The
 * tests then look up buttons by their Russian labels, or check whether the footer rendered
 * anything at all.
 */
import { Access, AttendeeStatus, EventSource, FetchEventsQuery } from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { makeNoNameAttendee } from '../../helpers/attendees/FormAttendee';
import { getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import { type FormEvent, toFormEvent } from '../../helpers/events/toFormEvent';
import { createTestWorld } from '../../testing/testWorld';
import { wrapForm } from '../../testing/wrapForm';
import { FooterContainer } from './FooterContainer';

const { FULL, WRITE, READ } = Access;
const { NEEDS_ACTION, ACCEPTED } = AttendeeStatus;

async function open(fields: Partial<FormEvent>, isChanged: boolean, form = getDefaultFormState()) {
  const { client, wrapper } = createTestWorld();
  const Wrapper = wrapForm(wrapper, form);
  // The query covers one day, from today's local midnight to the next, and the first event it
  // returns is the base for the case.
  const from = startOfDay(new Date());
  const { data } = await client.query({ query: FetchEventsQuery, variables: { from, to: addDays(from, 1) } });
  // The case's fields are spread last, so they replace those of the fetched event.
  const event = { ...toFormEvent(data!.events[0]!), ...fields };
  const screen = await render(
    <Wrapper>
      <FooterContainer
        event={event}
        isChanged={isChanged}
        onSubmit={() => {}}
        updateEventOnReact={async () => {}}
      />
    </Wrapper>,
  );
  // `query()` gives null for a missing button instead of throwing, so a test can assert that a
  // button is absent.
  const has = (name: string) => screen.getByRole('button', { name, exact: true }).query() !== null;
  return { ...screen, has };
}

// The last column names what must show: the response buttons, the save button or no footer.
// Changes matter only with write access: they turn an answered invitation to saving but leave an
// unanswered one with its response buttons.
test.each([
  ['an unanswered invitation', WRITE, NEEDS_ACTION, false, 'answers'],
  ['an unanswered invitation with changes', WRITE, NEEDS_ACTION, true, 'answers'],
  ['an answered invitation', WRITE, ACCEPTED, false, 'answers'],
  ['an answered invitation with changes', WRITE, ACCEPTED, true, 'save'],
  ["the user's own event", FULL, ACCEPTED, false, 'save'],
  ['a read-only event', READ, NEEDS_ACTION, true, 'nothing'],
])('the buttons of %s', async (_, access, status, isChanged, expected) => {
  const { has, container } = await open({ access, status, source: EventSource.WEB }, isChanged);
  expect([has('Иду'), has('Сохранить')]).toEqual([expected === 'answers', expected === 'save']);
  // Finding neither button isn't enough for 'nothing', because a footer with only the menu would
  // pass that check too.
  expect(container.childElementCount > 0).toBe(expected !== 'nothing');
});

test('an event from an email has a save button and no response buttons', async () => {
  const mail = { status: NEEDS_ACTION, source: EventSource.ML };
  const { has } = await open({ ...mail, access: WRITE }, false);
  expect([has('Иду'), has('Сохранить')]).toEqual([false, true]);
  // The first footer is still mounted here, so the check looks at the container of this second
  // render.
  const { container } = await open({ ...mail, access: READ }, false);
  expect(container.childElementCount).toBe(0);
});

test('an email to all attendees includes those whom only the form has loaded', async () => {
  // Replaced before the click, so that no real window opens and the URL can be read from the
  // recorded call.
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  const emails = ['a@example.com', 'b@example.com'];
  const attendees = emails.map((email) => makeNoNameAttendee(email));
  // `hasNextPage` makes `useEventAttendees` take the form's two attendees. Without it, the empty
  // `edges` would be used.
  const attendeesConnection = { edges: [], pageInfo: { hasNextPage: true } };
  const form = { ...getDefaultFormState(), attendees };
  const screen = await open({ access: FULL, attendeesConnection }, false, form);
  await screen.getByTitle('Другие действия').click();
  // The menu opens above the footer, outside the visible page.
  const item = await screen.getByText('Написать всем').findElement();
  (item as HTMLElement).click();
  // The URL is decoded first, because the addresses may be percent-encoded in it. Both must appear
  // in order, joined by a single comma.
  expect(decodeURIComponent(String(openWindow.mock.calls[0]?.[0]))).toContain(emails.join(','));
});
