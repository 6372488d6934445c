/*
 * Turns source events into the agenda items of one day. Timed events are first filtered by day and
 * sorted by start, and then divided by whether they have ended, so that an event lands in either
 * the past or the current list. Full-day events take a separate path with a smaller item and no
 * sorting. The clock is read while items are built, so the division and the button flags describe
 * that moment and don't update by themselves.
 */
import { Access, AttendeeStatus, CalendarType, type Person } from '@quillon/calendar-api';
import { isToday } from 'date-fns';
import type { AttendeeAvatarUrl } from '../../../helpers/avatarUrl';
import { formatTime } from '../../../helpers/dateFormat';
import { filterEventsForToday, filterFullDayEventsForToday } from '../../../helpers/events/dayEvents';
import { toAgendaAttendees } from './agendaAttendees';
import type { AgendaEventItem, AgendaFullDayEventItem, AgendaSourceEvent } from './agendaItems';

type Events = readonly AgendaSourceEvent[];
type RowUser = Pick<Person, 'email'>;

/** UID of the calendar with the contacts' birthdays. Its type is `HOLIDAYS`, but it is based on the user's own data. */
export const BIRTHDAYS_CALENDAR = 'birthdays';

const isHolidayEvent = ({ calendar }: AgendaSourceEvent) => calendar.type === CalendarType.HOLIDAYS;
/**
 * Compares with the current time, not with the day of the list. At 00:30, an event from 23:00 to
 * 01:00 is still current in yesterday's list too. An event that ends at this very millisecond
 * hasn't ended yet.
 */
const hasEnded = ({ to }: AgendaSourceEvent) => to.getTime() < Date.now();

export function toAgendaEvent(
  event: AgendaSourceEvent,
  user: RowUser,
  attendeeAvatarUrl?: AttendeeAvatarUrl,
): AgendaEventItem {
  const { from, to, call, calendar, status, access } = event;
  const isHoliday = isHolidayEvent(event);
  const isUnanswered = status === AttendeeStatus.NEEDS_ACTION;
  const canAnswer = access === Access.FULL || access === Access.WRITE;
  // The two button flags exclude each other, because one needs an answer and the other needs its
  // absence. The call button goes by the start, so a call that began yesterday and is still
  // running doesn't get one. An empty location description becomes null, like a missing location.
  return {
    uid: event.uid,
    calendar: calendar.uid,
    recurrenceId: event.recurrenceID,
    title: event.title,
    fromDate: from,
    from: formatTime(from),
    to: formatTime(to),
    calendarColor: calendar.color,
    attendees: toAgendaAttendees(
      event.attendeesConnection.edges,
      event.attendeesCount,
      user,
      attendeeAvatarUrl,
    ),
    eventStatus: status,
    isVirtual: event.isVirtual,
    location: event.location?.description || null,
    call,
    showCallButton:
      isToday(from) && !isUnanswered && Boolean(call) && to.getTime() > Date.now() && !isHoliday,
    showReactButtons: isUnanswered && canAnswer && !isHoliday,
    isHoliday,
    initialEvent: event,
  };
}

/**
 * Birthdays can have both `isBirthday` and `isHoliday` set, because the first goes by the
 * calendar's UID and the second by its type.
 */
const toAgendaFullDayEvent = (event: AgendaSourceEvent): AgendaFullDayEventItem => ({
  uid: event.uid,
  calendar: event.calendar.uid,
  recurrenceId: event.recurrenceID,
  title: event.title,
  calendarColor: event.calendar.color,
  isBirthday: event.calendar.uid === BIRTHDAYS_CALENDAR,
  isHoliday: isHolidayEvent(event),
  initialEvent: event,
});

/** Returns the timed events that start, continue or end on a day, sorted by start. */
const toAgendaEventFetchList = (events: Events, day: Date): AgendaSourceEvent[] =>
  events
    .filter((event) => filterEventsForToday(event, day))
    .sort((one, other) => one.from.getTime() - other.from.getTime());

export const toAgendaPastEventList = (
  events: Events,
  day: Date,
  user: RowUser,
  attendeeAvatarUrl?: AttendeeAvatarUrl,
): AgendaEventItem[] =>
  toAgendaEventFetchList(events, day)
    .filter(hasEnded)
    .map((event) => toAgendaEvent(event, user, attendeeAvatarUrl));

/** `options` override fields of every item. */
export const toAgendaCurrentAndFutureEventList = (
  events: Events,
  day: Date,
  user: RowUser,
  options?: Partial<AgendaEventItem>,
  attendeeAvatarUrl?: AttendeeAvatarUrl,
): AgendaEventItem[] =>
  toAgendaEventFetchList(events, day)
    .filter((event) => !hasEnded(event))
    .map((event) => ({ ...toAgendaEvent(event, user, attendeeAvatarUrl), ...options }));

/**
 * Keeps the order of the source events.
 */
export const toAgendaFullDayEventList = (events: Events, day: Date): AgendaFullDayEventItem[] =>
  events.filter((event) => filterFullDayEventsForToday(event, day)).map(toAgendaFullDayEvent);
