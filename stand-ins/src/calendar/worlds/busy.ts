/*
 * Fills the user's default calendar with a dense two-day schedule for trying out crowded layouts.
 * Start and length come from hashes of the index and day, not from random numbers.
 */
import { AttendeeStatus, type User } from '@quillon/calendar-api';
import { hash } from '../hash';
import { createPlanner } from '../planner';
import type { World } from '../world';

const titles = ['Созвон', 'Приём', 'Проверка', 'Планирование', 'Интервью', 'Встреча', 'Разбор', 'Обход'];
/**
 * The values 30 and 60 are listed twice, so they have two chances in eight.
 */
const lengths = [15, 30, 30, 45, 60, 60, 90, 180];

/** Fills today and tomorrow with a hundred events each, many of them at the same time. */
export function buildBusyWorld(world: World, user: User) {
  const { timed } = createPlanner(world, user.timezone.name);
  const calendar = world.calendars.find(({ isDefault }) => isDefault)?.uid ?? '';
  for (const day of [0, 1]) {
    for (let index = 0; index < 100; index++) {
      // Counts quarters of an hour from midnight: 28 is 7:00, and a hash of 0.5 gives 54, which is
      // 13:30.
      const quarter = 28 + Math.floor(hash(`${index} start ${day}`) * 52);
      const time = `${Math.floor(quarter / 4)}:${(quarter % 4) * 15}`;
      const length = lengths[Math.floor(hash(`${day} length ${index}`) * lengths.length)] ?? 30;
      const status = index % 9 === 0 ? AttendeeStatus.TENTATIVE : AttendeeStatus.ACCEPTED;
      timed(calendar, `${titles[index % titles.length]} № ${index + 1}`, day, time, length, {
        organizer: 'e.morozova@example.com',
        guests: { [user.email]: status },
      });
    }
  }
}
