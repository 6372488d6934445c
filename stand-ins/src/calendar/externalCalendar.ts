import { EventSource, RecurrenceFreq } from '@quillon/calendar-api';
import { createPlanner } from './planner';
import { refusal } from './refusal';
import type { Session } from './session';
import type { StoredCalendar } from './world';

/** Nothing is fetched here: a word in the link tells what the file behind it would be. */
const faults: [pattern: RegExp, message: string][] = [
  [/missing|404/i, 'cannot get remote file'],
  [/huge|big/i, 'remote file is too big'],
  [/many/i, 'too many events in remote file'],
  [/broken|\.html?$/i, 'the file is not a valid ics'],
];

/** Refuses links that cannot be imported. */
export function checkExternalCalendar({ world, email }: Session, url: string) {
  if (!URL.canParse(url) && !URL.canParse(`https://${url}`)) {
    throw refusal('cannot get remote file', 'unprocessable_entity');
  }
  const fault = faults.find(([pattern]) => pattern.test(url));
  if (fault) throw refusal(fault[1], 'unprocessable_entity');
  const isKnown = world.calendars.some(({ sync, owner }) => sync?.URL === url && owner.email === email);
  if (isKnown) throw refusal('external_calendar already exists', 'unprocessable_entity');
}

/** What the file behind every link holds: the timetable of a football section. */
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
