import { MILLISEC_IN_DAY, type UID } from '@quillon/calendar-api';
import { eventNotFound } from './backendError';
import { addExplicitDay, fallsOn, moveRule, nearest, type Rule, recurrenceStarts } from './recurrence';
import { isSameEmail, type StoredEvent, type World } from './world';
import { fromWall, toWall } from './zone';

/** The address of an event; `recurrenceID` names an occurrence of a series. */
export interface Address {
  uid: UID;
  calendar: UID;
  recurrenceID?: number | null;
}

/** An event as shown in the calendar: a single event, or one occurrence of a series. */
export interface Occurrence {
  /** The stored event that contains the data: the single event itself, the series, or an exception. */
  event: StoredEvent;
  /** The series it belongs to, if any. */
  series: StoredEvent | null;
  recurrenceID: number | null;
  from: number;
  to: number;
}

/** Returns the single event or series that is stored at an address. Ignores `recurrenceID`. */
export function findStored(world: World, { uid, calendar }: Address): StoredEvent {
  const found = world.events.find(
    (event) => event.uid === uid && event.calendar === calendar && event.recurrenceID === null,
  );
  if (!found) throw eventNotFound(uid);
  return found;
}

export function exceptionsOf(world: World, series: StoredEvent): StoredEvent[] {
  return world.events.filter(
    (event) => event.uid === series.uid && event.calendar === series.calendar && event.recurrenceID !== null,
  );
}

/** Returns all starts up to `end` according to the rule, including those of deleted and changed occurrences. */
function startsUntil(series: StoredEvent, end: number): number[] {
  const { recurrence, zone } = series;
  if (!recurrence) return series.from <= end ? [series.from] : [];
  const until = recurrence.until ? toWall(recurrence.until, zone) : null;
  const starts = recurrenceStarts({ ...recurrence, until }, toWall(series.from, zone), toWall(end, zone));
  const last = Math.min(end, recurrence.until ?? end);
  return starts.map((wall) => fromWall(wall, zone)).filter((start) => start <= last);
}

const hasStart = (series: StoredEvent, start: number): boolean =>
  series.recurrence !== null && startsUntil(series, start).at(-1) === start;

function endOf(series: StoredEvent, from: number): number {
  return from + (series.to - series.from);
}

function occurrenceAt(series: StoredEvent, start: number): Occurrence {
  return { event: series, series, recurrenceID: start, from: start, to: endOf(series, start) };
}

function fromException(series: StoredEvent, event: StoredEvent): Occurrence {
  return { event, series, recurrenceID: event.recurrenceID, from: event.from, to: event.to };
}

/** Returns all occurrences of a stored event in a time range. */
export function occurrencesBetween(
  world: World,
  stored: StoredEvent,
  from: number,
  to: number,
): Occurrence[] {
  const inRange = (item: Occurrence) =>
    item.from < to && (item.to > from || (item.from === item.to && item.from >= from));
  if (!stored.recurrence) {
    const single = { event: stored, series: null, recurrenceID: null, from: stored.from, to: stored.to };
    return inRange(single) ? [single] : [];
  }
  const exceptions = exceptionsOf(world, stored);
  const replaced = new Set([...stored.deleted, ...exceptions.map((event) => event.recurrenceID)]);
  const regular = startsUntil(stored, to).filter((start) => !replaced.has(start));
  return [
    ...regular.map((start) => occurrenceAt(stored, start)),
    ...exceptions.map((event) => fromException(stored, event)),
  ].filter(inRange);
}

/** Returns the event or occurrence at an address. Without `recurrenceID`, a series has its first occurrence's times. */
export function findOccurrence(world: World, address: Address): Occurrence {
  const stored = findStored(world, address);
  const recurrenceID = address.recurrenceID ?? null;
  if (recurrenceID === null) {
    return { event: stored, series: null, recurrenceID, from: stored.from, to: stored.to };
  }
  const exception = exceptionsOf(world, stored).find((event) => event.recurrenceID === recurrenceID);
  if (exception) return fromException(stored, exception);
  if (stored.deleted.includes(recurrenceID) || !hasStart(stored, recurrenceID))
    throw eventNotFound(address.uid);
  return occurrenceAt(stored, recurrenceID);
}

/** Takes an occurrence out of its series, so that it can be changed alone. */
export function createOverride(world: World, address: Address): Occurrence {
  const occurrence = findOccurrence(world, address);
  const { event, series, recurrenceID, from, to } = occurrence;
  if (!series || event !== series) return occurrence;
  const answers = event.laterAnswers.filter(({ since }) => since <= from);
  const exception: StoredEvent = {
    ...structuredClone(event),
    recurrenceID,
    from,
    to,
    recurrence: null,
    deleted: [],
    laterAnswers: [],
  };
  for (const { email, status } of answers) {
    for (const attendee of exception.attendees) {
      if (isSameEmail(attendee.email, email)) attendee.status = status;
    }
  }
  world.events.push(exception);
  return fromException(series, exception);
}

function remove(world: World, events: StoredEvent[]) {
  world.events = world.events.filter((event) => !events.includes(event));
}

/** Later than the last occurrence of any series with an end. */
const FAR_FUTURE = Date.UTC(2200);

/** Removes a series if it has no occurrences left, because it would stay stored without being visible. */
function removeIfEmpty(world: World, series: StoredEvent) {
  if (!series.recurrence?.count && !series.recurrence?.until) return;
  const isEmpty = startsUntil(series, FAR_FUTURE).every((start) => series.deleted.includes(start));
  if (isEmpty) removeStored(world, series);
}

/** Removes a single event, or a series with its exceptions. */
export function removeStored(world: World, stored: StoredEvent) {
  remove(world, [stored, ...exceptionsOf(world, stored)]);
}

export function removeOccurrence(world: World, address: Address) {
  const { event, series, recurrenceID } = findOccurrence(world, address);
  if (!series || recurrenceID === null) {
    removeStored(world, event);
    return;
  }
  if (event !== series) remove(world, [event]);
  series.deleted.push(recurrenceID);
  removeIfEmpty(world, series);
}

/** Ends a series before one of its occurrences. */
export function endBefore(world: World, series: StoredEvent, recurrenceID: number) {
  remove(
    world,
    exceptionsOf(world, series).filter((event) => (event.recurrenceID ?? 0) >= recurrenceID),
  );
  series.deleted = series.deleted.filter((start) => start < recurrenceID);
  if (series.recurrence) series.recurrence = { ...series.recurrence, count: null, until: recurrenceID - 1 };
  removeIfEmpty(world, series);
}

/** Moves an occurrence and all following ones to a new series, including their exceptions and deletions. */
export function splitFromFollowing(world: World, address: Address, newUID: UID): Occurrence {
  const { series, recurrenceID } = findOccurrence(world, address);
  if (!series?.recurrence || recurrenceID === null) throw eventNotFound(address.uid);
  const earlier = startsUntil(series, recurrenceID - 1).length;
  const { count } = series.recurrence;
  const isLater = (start: number | null) => start !== null && start >= recurrenceID;
  const exceptions = exceptionsOf(world, series).filter((event) => isLater(event.recurrenceID));
  const following: StoredEvent = {
    ...structuredClone(series),
    uid: newUID,
    from: recurrenceID,
    to: endOf(series, recurrenceID),
    recurrence: { ...series.recurrence, count: count ? count - earlier : null },
    deleted: series.deleted.filter(isLater),
  };
  const moved = exceptions.map((event) => ({ ...event, uid: newUID }));
  series.deleted = series.deleted.filter((start) => !isLater(start));
  endBefore(world, series, recurrenceID);
  world.events.push(following, ...moved);
  return findOccurrence(world, { ...address, uid: newUID });
}

/**
 * Changes an event's recurrence rule. The rule counts from the event's start, but a yearly rule without a day gets the
 * day of the open occurrence. Exceptions and deletions are kept for occurrences that the new rule also has. Returns the
 * first occurrence if it still exists, otherwise the event itself.
 */
export function changeRule(world: World, series: StoredEvent, opened: number, rule: Rule | null): Occurrence {
  const [first, day] = [toWall(series.from, series.zone), toWall(opened, series.zone)];
  const recurrence = rule && first !== day ? addExplicitDay(rule, day) : rule;
  series.recurrence = recurrence;
  const isFirstSkipped = recurrence !== null && first !== day && !fallsOn(recurrence, first);
  const hasOccurrenceAt = (start: number) =>
    hasStart(series, start) && !(isFirstSkipped && start === series.from);
  series.deleted = series.deleted.filter(hasOccurrenceAt);
  if (isFirstSkipped) series.deleted.push(series.from);
  remove(
    world,
    exceptionsOf(world, series).filter((event) => !hasOccurrenceAt(event.recurrenceID ?? event.from)),
  );
  const isFirstThere = recurrence !== null && !series.deleted.includes(series.from);
  return findOccurrence(world, { ...series, recurrenceID: isFirstThere ? series.from : null });
}

export interface Times {
  from: number;
  to: number;
  fullDay: boolean;
}

/**
 * Moves a whole series so that one of its occurrences gets the given times. Exceptions stay attached to their
 * occurrences. Only the exception of that occurrence, and those that still have the series' times, are moved as well.
 * Returns the new `recurrenceID` of the occurrence.
 */
export function moveSeries(
  world: World,
  series: StoredEvent,
  recurrenceID: number,
  { from, to, fullDay }: Times,
  userZone: string,
): number {
  const before = { ...series };
  const zone = fullDay ? 'UTC' : userZone;
  const length = to - from;
  const [oldWall, newWall] = [toWall(recurrenceID, before.zone), toWall(from, zone)];
  const shift = (start: number) => fromWall(toWall(start, before.zone) + newWall - oldWall, zone);

  if (before.recurrence) {
    const { until } = before.recurrence;
    const { rule, start } = moveRule(before.recurrence, toWall(before.from, before.zone), oldWall, newWall);
    series.recurrence = { ...rule, until: until ? shift(until) : null };
    series.from = fromWall(start, zone);
  }
  Object.assign(series, { to: series.from + length, fullDay, zone });

  /** Finds an occurrence's new start, which may differ from the shifted one, because months differ in length. */
  const findNewStart = (start: number) =>
    nearest(startsUntil(series, shift(start) + 31 * MILLISEC_IN_DAY), shift(start));
  const isUnmoved = (event: StoredEvent) =>
    event.fullDay === before.fullDay &&
    event.from === event.recurrenceID &&
    event.to - event.from === before.to - before.from;
  for (const event of exceptionsOf(world, series)) {
    const old = event.recurrenceID ?? event.from;
    const start = findNewStart(old);
    if (old === recurrenceID || isUnmoved(event)) {
      Object.assign(event, { from: start, to: start + length, fullDay, zone });
    }
    event.recurrenceID = start;
  }
  series.deleted = before.deleted.map(findNewStart);
  series.laterAnswers = before.laterAnswers.map((answer) => ({ ...answer, since: shift(answer.since) }));
  return findNewStart(recurrenceID);
}
