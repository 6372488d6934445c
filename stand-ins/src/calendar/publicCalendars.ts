/*
 * Fills a world with ready-made calendars that users can subscribe to, and provides their icons.
 * `addPublicCalendars` first stores the calendars, then plans their events: those in the table
 * relative to today, and public holidays by date. `subscribeToPublicCalendars` comes afterwards,
 * since it looks for calendars that are already in the world. The name of an entry links it all:
 * the calendar's id and its icon file are both derived from it.
 */
import { AccessInput, CalendarStatus, CalendarType, MILLISEC_IN_DAY } from '@quillon/calendar-api';
import { uidOf } from './hash';
import { holidayNames } from './holidays';
import { createPlanner } from './planner';
import type { World } from './world';
import { toWall } from './zone';

/** `icon` is the content of a 16 × 16 SVG. The days of `events` are relative to today. */
const publicCalendars: {
  /**
   * Changing a name changes the calendar's id, and with it the ids of its events.
   */
  name: string;
  title: string;
  color: string;
  icon: string;
  /**
   * An event without a time lasts the full day, and one with a time lasts two hours.
   */
  events: [day: number, title: string, time?: string][];
}[] = [
  {
    name: 'russia-holidays',
    title: 'Праздники России',
    color: '#FE9898',
    icon: '<path d="M3 1h1v14H3zM5 2h9l-2 3 2 3H5z"/>',
    events: [],
  },
  {
    name: 'space',
    title: 'Космос и звёзды',
    color: '#7F83AD',
    icon: '<path d="M8 1l2 5h5l-4 3 2 6-5-4-5 4 2-6-4-3h5z"/>',
    events: [
      [0, 'Новолуние'],
      [2, 'Пик метеорного потока', '23:00'],
      [14, 'Полнолуние'],
    ],
  },
  {
    name: 'professions',
    title: 'Профессиональные праздники',
    color: '#FFD965',
    icon: '<path d="M5 4V2h6v2h4v10H1V4zm2 0h2V3H7zM1 8h14v1H1z"/>',
    events: [
      [1, 'День картографа'],
      [6, 'День библиотекаря'],
      [12, 'День садовника'],
    ],
  },
  {
    name: 'football',
    title: 'Футбол: матчи недели',
    color: '#86DE8C',
    icon: '<path d="M8 1a7 7 0 100 14A7 7 0 008 1zm0 4l3 2-1 4H6L5 7z"/>',
    events: [
      [1, 'Север — Юг', '19:00'],
      [3, 'Восток — Запад', '21:30'],
      [8, 'Полуфинал', '20:00'],
    ],
  },
  {
    name: 'premieres',
    title: 'Премьеры в кино',
    color: '#B5B3FB',
    icon: '<path d="M1 4h10v8H1zM12 7l3-2v6l-3-2z"/>',
    events: [
      [2, '«Последний трамвай»'],
      [9, '«Горы и дожди»'],
    ],
  },
  {
    name: 'garden',
    title: 'Календарь садовода',
    color: '#CAF28E',
    icon: '<path d="M7 15V9C3 9 2 6 2 3c4 0 5 2 6 4 1-2 2-3 6-3 0 3-2 5-5 5v6z"/>',
    events: [
      [0, 'Полить рассаду'],
      [4, 'Подрезать яблони'],
      [11, 'Посеять укроп'],
    ],
  },
];

/** SVG files of the icons, by the names that the `publicCalendars` query returns. */
export const publicCalendarIcons: Record<string, string> = Object.fromEntries(
  publicCalendars.map(({ name, icon }) => [
    `${name}.svg`,
    `<svg xmlns="http://www.w3.org/2000/svg" width="16" height="16" viewBox="0 0 16 16">${icon}</svg>`,
  ]),
);

/**
 * The prefix is part of the hashed text, so calendars and subscriptions must both get their ids
 * here.
 */
const uidFor = (name: string) => uidOf(`public calendar ${name}`);

/** Adds the public calendars with their events, but without subscribers. */
export function addPublicCalendars(world: World, zone: string) {
  const owner = { email: 'public@example.com', name: 'Календарь' };
  // All calendars are added before any events, because the planner takes the organizer from the
  // calendar's owner.
  for (const { name, title, color } of publicCalendars) {
    world.calendars.push({
      uid: uidFor(name),
      title,
      description: '',
      type: CalendarType.HOLIDAYS,
      color,
      sortWeight: 1,
      isDefault: false,
      owner,
      freebusyEnabled: false,
      reminders: [],
      sync: null,
      members: [],
      image: `${name}.svg`,
    });
  }

  const { timed, fullDay } = createPlanner(world, zone);
  for (const { name, events } of publicCalendars) {
    const details = {
      description: '<p>Подробнее — на <a href="https://example.com/">странице события</a></p>',
    };
    for (const [day, title, time] of events) {
      if (time) timed(uidFor(name), title, day, time, 120, details);
      else fullDay(uidFor(name), title, day, 1, details);
    }
  }
  // Wall time is read through UTC getters, so the year is the one in `zone`, even around midnight
  // on New Year's Eve.
  const now = toWall(world.now(), zone);
  const today = Math.floor(now / MILLISEC_IN_DAY);
  const year = new Date(now).getUTCFullYear();
  // The years before and after are included, so that holidays are there when browsing past the
  // turn of the year.
  for (const holidayYear of [year - 1, year, year + 1]) {
    for (const [monthAndDay, title] of Object.entries(holidayNames)) {
      // Converts a date to days from today, as the planner expects. If today is 1 March 2021, 8
      // March gives 7; past dates give negative numbers.
      const day = Date.parse(`${holidayYear}-${monthAndDay}`) / MILLISEC_IN_DAY - today;
      fullDay(uidFor('russia-holidays'), title, day, 1);
    }
  }
}

export function subscribeToPublicCalendars(world: World, email: string, names: string[]) {
  // Names that aren't in the world match no calendar and are skipped.
  const uids = names.map(uidFor);
  for (const calendar of world.calendars.filter(({ uid }) => uids.includes(uid))) {
    // The subscription is accepted from the start and allows reading only. Existing members aren't
    // checked, so call this once per person and calendar.
    calendar.members.push({ email, access: AccessInput.READ, status: CalendarStatus.ACCEPTED });
  }
}
