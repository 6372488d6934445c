/*
 * Plays the legacy front end against the service: a real `HubService` is connected to functions
 * that record published messages and keep the handlers. Tests start an action, check what was
 * published, then call `emitHubEvent` to answer as the front end would. The recorded messages, the
 * handlers and the API mocks are shared, so they are reset before each test.
 */
import { AttendeeStatus, RecurrenceRange, ReminderType } from '@quillon/calendar-api';
import { NEVER, of, throwError } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { EReminderUnit } from '../helpers/reminders/unitReminders';
import { EventsService } from './EventsService';
import { type HubMethods, HubService } from './HubService';

/**
 * `events` never emits, so the constructor's subscription stays idle.
 */
const api = { events: NEVER as never, reactEvent: vi.fn(), markEventSpam: vi.fn() };
const published: unknown[][] = [];
const handlers = new Map<string, Parameters<NonNullable<HubMethods['sub']>>[1]>();
/**
 * Handlers get the event name before the data. Without a handler for that name, nothing happens.
 */
const emitHubEvent = (eventName: string, ...data: unknown[]) => handlers.get(eventName)?.(eventName, ...data);

function setUp() {
  const hub = new HubService();
  hub.init({
    pub: (...message) => published.push(message),
    sub: (eventName, handler) => handlers.set(eventName, handler),
    unsub: (eventName) => handlers.delete(eventName),
  });
  return new EventsService({ get: () => of(null), set: vi.fn() }, api, hub);
}

beforeEach(() => {
  published.length = 0;
  handlers.clear();
  // Reactions succeed unless a test sets another result.
  api.reactEvent.mockReset().mockReturnValue(of({ data: {} }));
});

test('an answer to an invitation is sent after the user has confirmed it', () => {
  const log: unknown[] = [];
  setUp()
    .reactEvent('E', 'C', 'declined')
    .subscribe({ next: (value) => log.push(value), complete: () => log.push('end') });
  // Starting only asks the front end, under its own name for the reaction. The request waits for
  // the confirmation.
  expect(published).toEqual([['event:set-status-start', 'decline']]);
  expect(api.reactEvent).not.toHaveBeenCalled();

  emitHubEvent('event:set-status-confirm', 'Занят');
  expect(api.reactEvent.mock.calls).toEqual([
    [{ input: { uid: 'E', calendar: 'C', status: AttendeeStatus.DECLINED, comment: 'Занят' } }],
  ]);
  // `confirmed` is emitted before the server's answer, and the reaction after it.
  expect(log).toEqual(['confirmed', 'declined', 'end']);
  expect(published.at(-1)).toEqual(['event:set-status-success']);
  // An empty map shows that the handlers were removed once the answer came.
  expect(handlers.size).toBe(0);
});

test('an answer to one occurrence covers the whole series', () => {
  setUp().reactEvent('E', 'C', 'tentative', '20200814T173000Z').subscribe();
  emitHubEvent('event:set-status-confirm');
  // The compact time is converted to ISO format, and having a recurrence is what adds the range.
  expect(api.reactEvent).toHaveBeenCalledWith({
    input: {
      uid: 'E',
      calendar: 'C',
      status: AttendeeStatus.TENTATIVE,
      recurrenceID: '2020-08-14T17:30:00.000Z',
      recurrenceRange: RecurrenceRange.ALL,
    },
  });
});

test('a failed answer is reported to the legacy front end and to the caller', () => {
  const error = new Error('refused');
  api.reactEvent.mockReturnValue(throwError(() => error));
  const onError = vi.fn();
  setUp().reactEvent('E', 'C', 'accepted').subscribe({ error: onError });
  emitHubEvent('event:set-status-confirm');
  expect(published.at(-1)).toEqual(['event:set-status-error']);
  expect(onError).toHaveBeenCalledExactlyOnceWith(error);
});

// The last two columns are the emitted value and the error. Undefined means that the callback
// wasn't called.
test.each([
  ['edit:submit:success', { isCancel: false }, undefined],
  ['edit:submit:cancel', { isCancel: true }, undefined],
  ['edit:submit:error', undefined, 'edit:submit:error'],
])('a change is sent immediately and ends with %s', (eventName, value, failure) => {
  // 7200 seconds are 2 hours, which is how the front end gets them.
  const params = { uid: 'E', reminders: [{ interval: 7200, type: ReminderType.push }] };
  const outcome = setUp().changeEvent(params);
  expect(published).toEqual([
    [
      'edit:submit',
      { uid: 'E', reminders: [{ interval: 2, type: ReminderType.push, unit: EReminderUnit.HOURS }] },
    ],
  ]);
  // The answer comes before anyone subscribes. The outcome is kept, so the late subscriber below
  // still receives it.
  emitHubEvent(eventName);
  const [next, error] = [vi.fn(), vi.fn()];
  outcome.subscribe({ next, error });
  expect([next.mock.lastCall?.[0], error.mock.lastCall?.[0]]).toEqual([value, failure]);
  expect(handlers.size).toBe(0);
  // The conversion must not change the caller's reminders.
  expect(params.reminders[0]?.interval).toBe(7200);
});
