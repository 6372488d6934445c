import { EventSource, RecurrenceFreq } from '@quillon/calendar-api';
import { backendError } from './backendError';
import { createPlanner } from './planner';
import type { Session } from './session';
import type { StoredCalendar } from './world';

/** Links aren't fetched. Instead, a word in the link decides which error the import fails with. */
const importErrors: [pattern: RegExp, message: string][] = [
  [/missing|404/i, 'cannot get remote file'],
  [/huge|big/i, 'remote file is too big'],
  [/many/i, 'too many events in remote file'],
  [/broken|\.html?$/i, 'the file is not a valid ics'],
];

/** Throws if a link can't be imported. */
export function checkExternalCalendar({ world, email }: Session, url: string) {
  if (!URL.canParse(url) && !URL.canParse(`https://${url}`)) {
    throw backendError('cannot get remote file', 'unprocessable_entity');
  }
  const importError = importErrors.find(([pattern]) => pattern.test(url));
  if (importError) throw backendError(importError[1], 'unprocessable_entity');
  const isKnown = world.calendars.some(({ sync, owner }) => sync?.URL === url && owner.email === email);
  if (isKnown) throw backendError('external_calendar already exists', 'unprocessable_entity');
}

/** Adds the same events for every link: the timetable of a sports club. */
export function importEvents({ world, user }: Session, { uid }: StoredCalendar) {
  const { timed } = createPlanner(world, user().timezone.name);
  for (const [day, title] of [
    [-7, 'Тренировка'],
    [-5, 'Игра'],
  ] as const) {
    timed(uid, title, day, '17:00', 90, {
      recurrence: { freq: RecurrenceFreq.WEEKLY },
      source: EventSource.ICS,
    });
  }
}
