/*
 * Turns short descriptions such as "tomorrow at 17:00 for 90 minutes" into complete stored events.
 * `timed` and `fullDay` work out the times in their own ways, then both pass them to `add`, which
 * fills in defaults and appends the event to the world. The target calendar should already be in
 * the world, because its owner becomes the default organizer. Ids depend on the events added
 * before, so the order of calls matters for events with equal titles.
 */
import {
  AttendeeRole,
  AttendeeStatus,
  EventSource,
  MILLISEC_IN_DAY,
  MILLISEC_IN_MINUTE,
  type UID,
} from '@quillon/calendar-api';
import { uidOf } from './hash';
import { isSameEmail, nameOf, type StoredEvent, type World } from './world';
import { fromWall, toWall } from './zone';

/** Fields of an event besides its title and time. `guests` maps e-mails to their responses. */
export interface Details
  extends Partial<
      Pick<StoredEvent, 'description' | 'call' | 'reminders' | 'recurrence' | 'source' | 'phone'>
    >,
    Partial<Pick<StoredEvent, 'letter' | 'letterAttaches' | 'attaches'>> {
  /**
   * Becomes the description of the event's location, while `geo` becomes its coordinates.
   */
  place?: string;
  geo?: [latitude: number, longitude: number];
  organizer?: string;
  guests?: Record<string, AttendeeStatus>;
}

export interface Planner {
  /** Returns the timestamp of a time of day ("HH:mm"). `day` is relative to today. */
  moment(day: number, time: string): number;
  /** Adds an event with a time of day ("HH:mm"). `day` is relative to today, `length` is in minutes. */
  timed(
    calendar: UID,
    title: string,
    day: number,
    time: string,
    length: number,
    details?: Details,
  ): StoredEvent;
  /**
   * Adds an event of `days` whole days. Its end is the midnight after the last day, so one day
   * lasts from midnight to midnight.
   */
  fullDay(calendar: UID, title: string, day: number, days: number, details?: Details): StoredEvent;
}

/** Returns functions that add events to a world. */
export function createPlanner(world: World, zone: string): Planner {
  // A day number in wall time, taken once: a planner keeps its "today" even if the world's clock
  // moves on.
  const today = Math.floor(toWall(world.now(), zone) / MILLISEC_IN_DAY);

  function add(
    calendar: UID,
    title: string,
    times: Pick<StoredEvent, 'from' | 'to' | 'fullDay' | 'zone'>,
    details: Details,
  ): StoredEvent {
    const owner = world.calendars.find(({ uid }) => uid === calendar)?.owner;
    const organizer = details.organizer ?? owner?.email ?? '';
    // The organizer is put first among the attendees as accepted, so a guest entry with the same
    // e-mail is dropped to avoid listing them twice.
    const guests = Object.entries(details.guests ?? {}).filter(([email]) => !isSameEmail(email, organizer));
    // The number of earlier events with this title in this calendar goes into the id. The first
    // gets 0 and the next 1, so equal titles get different ids that are still the same after a
    // restart.
    const namesakes = world.events.filter((event) => event.calendar === calendar && event.title === title);
    const event: StoredEvent = {
      uid: uidOf(`${calendar} ${title} ${namesakes.length}`),
      calendar,
      recurrenceID: null,
      ...times,
      recurrence: details.recurrence ?? null,
      deleted: [],
      laterAnswers: [],
      title,
      description: details.description ?? '',
      call: details.call ?? null,
      location: {
        description: details.place ?? '',
        geo: details.geo ? { latitude: details.geo[0], longitude: details.geo[1] } : null,
      },
      organizer,
      attendees: [[organizer, AttendeeStatus.ACCEPTED] as const, ...guests].map(([email, status]) => ({
        email,
        name: email === owner?.email ? owner.name : nameOf(world, email),
        role: AttendeeRole.REQUIRED,
        status,
      })),
      reminders: details.reminders ?? [],
      source: details.source ?? EventSource.WEB,
      phone: details.phone ?? null,
      letter: details.letter ?? null,
      letterAttaches: details.letterAttaches ?? [],
      attaches: details.attaches ?? [],
    };
    world.events.push(event);
    return event;
  }

  function moment(day: number, time: string): number {
    const [hours, minutes] = time.split(':').map(Number) as [number, number];
    // For example, day 1 and "17:30" give 1050 minutes after tomorrow's midnight, still in wall
    // time.
    const wall = (today + day) * MILLISEC_IN_DAY + (hours * 60 + minutes) * MILLISEC_IN_MINUTE;
    return fromWall(wall, zone);
  }

  return {
    moment,
    timed(calendar, title, day, time, length, details = {}) {
      const from = moment(day, time);
      // The length is added to the timestamp and not to wall time, so a clock change during the
      // event doesn't alter its duration.
      const to = from + length * MILLISEC_IN_MINUTE;
      return add(calendar, title, { from, to, fullDay: false, zone }, details);
    },
    fullDay(calendar, title, day, days, details = {}) {
      // Full days stay at UTC midnight and aren't converted from the zone, which matches the zone
      // "UTC" stored with them.
      const from = (today + day) * MILLISEC_IN_DAY;
      return add(
        calendar,
        title,
        { from, to: from + days * MILLISEC_IN_DAY, fullDay: true, zone: 'UTC' },
        details,
      );
    },
  };
}
