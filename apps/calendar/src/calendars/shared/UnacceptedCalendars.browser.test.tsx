/*
 * Runs the whole flow of answering calendar offers in a browser against a test server: an empty
 * selection, a failed request, a retry, and the last remaining calendar. The steps depend on each
 * other, since each one starts from the selection, toast and server data that the previous one
 * left.
 */
import { CalendarReaction, CalendarStatus, CalendarsListQuery } from '@quillon/calendar-api';
import { useMemo } from 'react';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { messageManager } from '../../components/toasts/MessageManager';
import { useCalendars } from '../../hooks/calendars/useCalendars';
import { createTestWorld } from '../../testing/testWorld';
import { UnacceptedCalendars } from './UnacceptedCalendars';

// The message manager is shared by the whole module, so a toast left open would still be there for
// a later test.
afterEach(() => messageManager.hide());

function Page() {
  const { calendars } = useCalendars(CalendarsListQuery);
  // Keeps the array the same between renders, as the selection made by a click would otherwise be
  // reset.
  const unaccepted = useMemo(
    () => calendars.filter(({ status }) => status === CalendarStatus.NEEDS_ACTION),
    [calendars],
  );
  return <UnacceptedCalendars calendars={unaccepted} />;
}

test('sends nothing without a selection, can retry after a failure, and preselects a single calendar', async () => {
  const { wrapper, requests, counters, server } = createTestWorld();
  const screen = await render(<Page />, { wrapper });
  const toast = () => messageManager.errorContainer?.textContent;
  // The first selected calendar gets index 0, so this variable is present in every reaction
  // mutation, however many calendars it covers.
  const getReactionRequests = () => requests.filter(({ variables }) => 'reactCalendar0Uid' in variables);
  await expect.element(screen.getByText('Новые календари')).toBeVisible();

  await screen.getByText('Отклонить').click();
  await expect.poll(toast).toBe('Выберите календарь, чтобы отклонить');
  expect(getReactionRequests()).toEqual([]);

  server.beforeRequest = async () => {
    throw new Error('Network Error');
  };
  await screen.getByText('Поездка в Карелию').click();
  await screen.getByText('Принять').click();
  await expect.poll(toast).toBe('Что-то пошло не так!Повторить');

  // The retry button repeats the accept request without a new selection, and this time the server
  // lets it through.
  server.beforeRequest = async () => undefined;
  messageManager.errorContainer?.querySelector<HTMLElement>('[data-test-id="message-button"]')?.click();
  await expect.element(screen.getByText('Новый календарь')).toBeVisible();
  expect(screen.container.textContent).not.toContain('Поездка в Карелию');

  // No click on a calendar is needed here, because the only one left is preselected.
  await screen.getByText('Отклонить').click();
  await expect.poll(() => screen.container.textContent).toBe('');
  const { ACCEPT, DECLINE } = CalendarReaction;
  // ACCEPT appears twice: once for the failed attempt and once for the retry.
  expect(getReactionRequests().map(({ variables }) => variables.status)).toEqual([ACCEPT, ACCEPT, DECLINE]);
  // Accepting is counted once, as a failed attempt never reaches the counter.
  expect(counters).toEqual([
    'needs_action_calendars_count',
    'needs_action_calendars_accept',
    'needs_action_calendars_decline',
  ]);
});
