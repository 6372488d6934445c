/*
 * Builds a lived-in calendar whose events are placed by day offset from today, so it looks current
 * whenever it is built. Calendars are created first, because each event is stored under a
 * calendar's uid. Events are then planned through `timed` and `fullDay`, and some stored events
 * are changed afterwards through the objects these return. The user must already have signed up,
 * since private events go to the default calendar.
 */
import {
  AccessInput,
  AttendeeStatus,
  CalendarStatus,
  CalendarType,
  EventSource,
  RecurrenceFreq,
  ReminderType,
  type UID,
  type User,
} from '@quillon/calendar-api';
import { uidOf } from '../hash';
import { createAttendees } from '../people';
import { createPlanner } from '../planner';
import { subscribeToPublicCalendars } from '../publicCalendars';
import { createOverride } from '../series';
import { nameOf, type StoredCalendar, type World } from '../world';

const { ACCEPTED, DECLINED, NEEDS_ACTION, TENTATIVE } = AttendeeStatus;
const { DAILY, MONTHLY, WEEKLY, YEARLY } = RecurrenceFreq;

/**
 * These people recur as calendar owners, organizers and guests, so one constant per address keeps
 * the references consistent.
 */
const husband = 'm.sokolov@example.com';
const design = 'o.lebedeva@example.com';
const developer = 'p.kozlov@example.com';
const manager = 'e.morozova@example.com';
const director = 'd.volkov@example.com';
const tester = 'i.zaitseva@example.com';
const teacher = 'v.kiseleva@example.com';
const friend = 'n.makarov@example.com';

/** Fills the calendar of somebody who has used it for a while. */
export function buildDefaultWorld(world: World, user: User, origin: string) {
  const { email } = user;
  const { moment, timed, fullDay } = createPlanner(world, user.timezone.name);
  const personal = world.calendars.find((calendar) => calendar.isDefault)?.uid ?? '';

  // Stores a calendar and returns its uid for planning events. `other` is spread last, so it can
  // replace any default, such as the type or the reminders.
  function addCalendar(
    title: string,
    color: string,
    owner: string,
    members: StoredCalendar['members'],
    other: Partial<StoredCalendar> = {},
  ): UID {
    // The uid is derived from the title, so each title passed here has to be different.
    const uid = uidOf(`calendar ${title}`);
    world.calendars.push({
      uid,
      title,
      description: '',
      type: CalendarType.PERSONAL,
      color,
      sortWeight: world.calendars.length + 1,
      isDefault: false,
      owner: { email: owner, name: nameOf(world, owner) },
      freebusyEnabled: true,
      reminders: [],
      sync: null,
      members,
      ...other,
    });
    return uid;
  }
  // Makes the user the one member of somebody else's calendar. The owner isn't listed, because
  // `members` leaves the owner out.
  const forUser = (access: AccessInput, status = CalendarStatus.ACCEPTED) => [{ email, access, status }];
  const { READ, WRITE } = AccessInput;

  const work = addCalendar(
    'Работа',
    '#86DE8C',
    email,
    [
      { email: developer, access: WRITE, status: CalendarStatus.ACCEPTED },
      { email: design, access: READ, status: CalendarStatus.ACCEPTED },
      { email: tester, access: READ, status: CalendarStatus.NEEDS_ACTION },
    ],
    { description: 'Встречи и сроки', reminders: [{ type: ReminderType.email, interval: 3600 }] },
  );
  const health = addCalendar('Спорт и здоровье', '#FFB181', email, []);
  const family = addCalendar('Семья', '#FFBFDC', husband, forUser(WRITE));
  const leave = addCalendar('Отпуска команды', '#B5B3FB', manager, forUser(READ));
  // The invitation to this calendar is still unanswered, while the two shared calendars above have
  // been accepted.
  const birthdays = addCalendar(
    'Дни рождения отдела',
    '#F4B8FF',
    manager,
    forUser(READ, CalendarStatus.NEEDS_ACTION),
  );
  addCalendar('Поездка в Карелию', '#7BEADB', friend, forUser(WRITE, CalendarStatus.NEEDS_ACTION));
  const courses = addCalendar('Расписание курсов', '#B3C1CA', email, [], {
    type: CalendarType.LOCKED,
    sync: { URL: 'https://courses.example.com/schedule.ics' },
  });
  subscribeToPublicCalendars(world, email, ['russia-holidays', 'space']);

  // Today.
  const standup = timed(work, 'Планёрка', -30, '10:00', 15, {
    recurrence: { freq: DAILY, interval: 1 },
    call: 'https://calls.example.com/room/standup',
    guests: { [developer]: ACCEPTED, [design]: ACCEPTED, [tester]: TENTATIVE, [manager]: NEEDS_ACTION },
    reminders: [{ type: ReminderType.push, interval: 300 }],
  });
  timed(personal, 'Обсуждение макетов', 0, '11:00', 60, {
    organizer: design,
    guests: { [email]: ACCEPTED, [developer]: ACCEPTED, [manager]: DECLINED },
    call: 'https://calls.example.com/room/design-7',
    description:
      'Посмотрим новую главную и решим, что делаем с цветами.\nМакеты: https://design.example.com/main',
    reminders: [{ type: ReminderType.push, interval: 900 }],
  });
  // Overlaps the previous event from 11:30 to 12:00, so the two have to share the space of that
  // half hour.
  timed(personal, 'Созвон с подрядчиком', 0, '11:30', 60, {
    organizer: manager,
    guests: { [email]: TENTATIVE },
  });
  timed(personal, 'Обед с Никитой', 0, '13:00', 60, {
    place: 'Кафе «Пирог и чай», Малая Бронная, 12',
    geo: [55.7619, 37.5972],
  });
  timed(personal, 'Собеседование: младший аналитик', 0, '16:00', 45, {
    organizer: 'n.vinogradova@example.com',
    guests: { [email]: NEEDS_ACTION, [director]: ACCEPTED },
    place: 'Переговорная «Байкал»',
  });
  timed(personal, 'Вебинар по продажам', 0, '17:00', 90, {
    organizer: 'r.belyaev@example.com',
    guests: { [email]: DECLINED },
  });
  timed(family, 'Ужин у родителей', 0, '19:30', 120, { place: 'Мытищи' });
  fullDay(work, 'Конференция «Интерфейсы»', 0, 2, { place: 'Технопарк' });
  timed(courses, 'Лекция: типографика', -14, '18:30', 90, {
    recurrence: { freq: WEEKLY, interval: 1 },
    description: 'Занятие третьего модуля',
  });

  // The daily series has an occurrence that was moved and one that was dropped.
  const moved = createOverride(world, { ...standup, recurrenceID: moment(1, '10:00') }).event;
  // `createOverride` returns the exception that it has stored, so this assignment changes the
  // world directly. `recurrenceID` stays at 10:00, which keeps the exception tied to the
  // occurrence it replaces, although it now starts at 11:30.
  Object.assign(moved, {
    title: 'Планёрка с директором',
    from: moment(1, '11:30'),
    to: moment(1, '12:15'),
  });
  // Deletions are matched by exact start, so this must be the very time at which the series would
  // occur on that day. With any other time, the occurrence would still be shown.
  standup.deleted.push(moment(2, '10:00'));

  // Around today.
  timed(work, 'Ретроспектива', -1, '15:00', 60, {
    guests: { [developer]: ACCEPTED, 'long@example.com': TENTATIVE, 'noname@example.com': NEEDS_ACTION },
  });
  timed(health, 'Йога', -9, '08:00', 60, {
    recurrence: { freq: WEEKLY, interval: 1 },
    reminders: [{ type: ReminderType.push, interval: 3600 }],
  });
  // Starts on days -19, -12 and -5, so three of the 20 lessons are over and the next is on day 2.
  // The last one falls on day 114.
  timed(personal, 'Английский с Верой', -19, '18:30', 60, {
    recurrence: { freq: WEEKLY, interval: 1, count: 20 },
    guests: { [teacher]: ACCEPTED },
  });
  timed(personal, 'Запись к стоматологу', 1, '09:00', 40, {
    source: EventSource.ML,
    phone: '+7 495 000-00-00',
    place: 'Клиника «Улыбка», кабинет 5',
  });
  timed(personal, 'Защита проекта', 1, '14:00', 90, {
    guests: { [director]: ACCEPTED, [developer]: ACCEPTED },
    attaches: [
      { url: `${origin}/cloud/public/Kx4t/plan`, filename: 'План на квартал.pdf', size: 1_482_240 },
      { url: `${origin}/cloud/public/Pq9w/budget`, filename: 'Бюджет.xlsx', size: 48_128 },
    ],
  });
  // Runs past midnight: 700 minutes after 22:40 is 10:20 on the following day.
  timed(personal, 'Поезд Москва — Казань', 1, '22:40', 700, {
    organizer: 'tickets@travel.example.org',
    guests: { [email]: ACCEPTED },
    source: EventSource.ICS,
    letter: {
      uidl: '16087211300000000543',
      folderID: '0',
      threadID: '0:4d2f6a1b:0',
      from: 'Билеты <tickets@travel.example.org>',
      subject: 'Ваш электронный билет',
    },
    letterAttaches: [{ path: '16087211300000000543;0;1', folderID: '0', name: 'Билет.pdf' }],
  });
  // Overlaps the moved stand-up of the same day, which lasts until 12:15.
  timed(personal, 'Разбор инцидентов', 1, '12:00', 30, {
    organizer: director,
    guests: { [email]: NEEDS_ACTION, [developer]: ACCEPTED, [tester]: ACCEPTED },
    recurrence: { freq: WEEKLY, interval: 1 },
  });
  fullDay(personal, 'День открытых дверей', 2, 1, { organizer: manager, guests: { [email]: NEEDS_ACTION } });
  timed(personal, '', 2, '12:00', 30);
  // Four years with one leap day have 4 * 365 + 1 = 1461 days, so the series starts exactly four
  // years before day 2 and has an anniversary on that day.
  fullDay(family, 'День рождения мамы', 2 - 4 * 365 - 1, 1, { recurrence: { freq: YEARLY, interval: 1 } });
  // A month has 28 to 31 days, so with a start 25 days ago the next occurrence is usually three to
  // six days ahead.
  timed(work, 'Отчёт для руководства', -25, '17:00', 60, { recurrence: { freq: MONTHLY, interval: 1 } });
  const meeting = timed(personal, 'Общее собрание', 3, '15:00', 60, {
    organizer: director,
    guests: { [email]: ACCEPTED },
    place: 'Большой зал',
  });
  // Extends the attendee list of the event after it was planned, to get a meeting with far more
  // people than could be written out as `guests`.
  meeting.attendees.push(...createAttendees(248));
  fullDay(leave, 'Отпуск: Пётр Козлов', 1, 5);
  // Belongs to the calendar whose invitation the user hasn't answered yet.
  fullDay(birthdays, 'Ирина Зайцева', 4, 1);
  fullDay(personal, 'Отпуск', 9, 10, { description: 'Билеты и жильё уже есть' });
  timed(health, 'Забег в парке', 4, '09:00', 120, { place: 'Измайловский парк' });
  timed(family, 'Спектакль', 5, '19:00', 150, { place: 'Театр на Таганке' });
}
