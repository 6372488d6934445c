/*
 * Works out when people are busy from two sources: the events stored in the world and, for named
 * people without a user record there, generated meetings. `freebusy` expands the stored events
 * once for the requested range, then filters them per person with `reservesTime` and adds the
 * generated ones. `findIntersectingEvents` applies the same test to the session's own user, but
 * only on request. Intervals hold timestamps in milliseconds; wall time appears only while
 * generated meetings are placed on days.
 */
import {
  AttendeeStatus,
  CalendarType,
  MILLISEC_IN_DAY,
  MILLISEC_IN_MINUTE,
  type UID,
} from '@quillon/calendar-api';
import { eventsBetween, findEvent } from './events';
import { ownStatus } from './eventView';
import { hash } from './hash';
import { type Address, type Occurrence, occurrencesBetween } from './series';
import type { Session } from './session';
import { isSameEmail, nameOf } from './world';
import { fromWall, toWall } from './zone';

interface Interval {
  from: number;
  to: number;
}

export interface FreebusyRequest extends Interval {
  forUsers: string[];
  excludeUID?: UID | null;
  excludeRecurrenceDate?: number | null;
}

/** Generates a colleague's meetings, always the same: one to three per working day, between 9:00 and 18:00. */
function colleagueMeetings(email: string, { from, to }: Interval, zone: string): Interval[] {
  const meetings: Interval[] = [];
  // Days are counted in the wall time of `zone`, so that weekends and working hours follow that
  // zone's clock and not UTC.
  const firstDay = Math.floor(toWall(from, zone) / MILLISEC_IN_DAY);
  const lastDay = Math.floor(toWall(to, zone) / MILLISEC_IN_DAY);
  for (let day = firstDay; day <= lastDay; day++) {
    const isWeekend = [0, 6].includes(new Date(day * MILLISEC_IN_DAY).getUTCDay());
    const count = isWeekend ? 0 : 1 + Math.floor(hash(`${email} ${day}`) * 3);
    for (let index = 0; index < count; index++) {
      // Counts half-hours from midnight: 18 is 9:00, and each index has a three-hour slot of its
      // own. Index 2 gives 30 to 33, a start from 15:00 to 16:30, so meetings of at most 60
      // minutes don't run into the next slot.
      const halfHours = 18 + index * 6 + Math.floor(hash(`${email} ${day} ${index}`) * 4);
      const start = fromWall(day * MILLISEC_IN_DAY + halfHours * 30 * MILLISEC_IN_MINUTE, zone);
      const length = hash(`${index} ${day} ${email}`) < 0.5 ? 30 : 60;
      meetings.push({ from: start, to: start + length * MILLISEC_IN_MINUTE });
    }
  }
  // Whole days were generated, so meetings outside the range are dropped here. One that ends
  // exactly at `from` doesn't count.
  return meetings.filter((meeting) => meeting.from < to && meeting.to > from);
}

/** Whether an occurrence makes a person busy. All-day events and calendars without `freebusyEnabled` don't. */
function reservesTime(session: Session, occurrence: Occurrence, email: string): boolean {
  const { event } = occurrence;
  const calendar = session.world.calendars.find(({ uid }) => uid === event.calendar);
  return (
    !event.fullDay &&
    !!calendar?.freebusyEnabled &&
    calendar.type === CalendarType.PERSONAL &&
    event.attendees.some((attendee) => isSameEmail(attendee.email, email)) &&
    ownStatus({ ...session, email }, occurrence) !== AttendeeStatus.DECLINED
  );
}

/** Returns the user's other events at the time of an event. */
export function findIntersectingEvents(
  session: Session,
  address: Address,
  onlyTimeReserved: boolean,
): Occurrence[] {
  const occurrence = findEvent(session, address);
  // The comparison by uid also leaves out other occurrences of the same series.
  return eventsBetween(session, occurrence).filter(
    (other) =>
      other.event.uid !== occurrence.event.uid &&
      (!onlyTimeReserved || reservesTime(session, other, session.email)),
  );
}

/** Returns the busy times of each requested person, without the event that is being edited. */
export function freebusy(session: Session, request: FreebusyRequest) {
  const { world } = session;
  const { from, to, forUsers, excludeUID, excludeRecurrenceDate } = request;
  // Without `excludeRecurrenceDate` the whole series is left out, otherwise only the occurrence
  // with that `recurrenceID`.
  const isExcluded = ({ event, recurrenceID }: Occurrence) =>
    event.uid === excludeUID && (excludeRecurrenceDate == null || recurrenceID === excludeRecurrenceDate);
  const planned = world.events
    .filter(({ recurrenceID }) => recurrenceID === null)
    .flatMap((event) => occurrencesBetween(world, event, from, to))
    .filter((occurrence) => !isExcluded(occurrence));

  return forUsers.map((email) => {
    const own = planned.filter((occurrence) => reservesTime(session, occurrence, email));
    // The keys of `users` are looked up in lower case. People found there have stored events only.
    const isColleague = !world.users.has(email.toLowerCase()) && nameOf(world, email) !== '';
    const meetings = isColleague ? colleagueMeetings(email, request, session.user().timezone.name) : [];
    return {
      user: email,
      freebusy: [...own.map((event) => ({ from: event.from, to: event.to })), ...meetings].sort(
        (a, b) => a.from - b.from,
      ),
    };
  });
}
