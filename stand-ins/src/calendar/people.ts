/*
 * Supplies the people of the world: a fixed list of contacts and a generator of attendees for
 * large meetings. Both build addresses with `mail`, and neither uses random values, so the results
 * are the same on each run.
 */
import { AttendeeRole, AttendeeStatus } from '@quillon/calendar-api';
import type { StoredAttendee, WorldPerson } from './world';

/**
 * The nick is the part before the @, so it must be unique for the address to be unique.
 */
const mail = (nick: string) => `${nick}@example.com`;

/**
 * The position may be left out, and is then undefined in `people`.
 */
const table: [nick: string, name: string, position?: string][] = [
  ['m.sokolov', 'Михаил Соколов'],
  ['o.lebedeva', 'Ольга Лебедева', 'Руководитель дизайна'],
  ['p.kozlov', 'Пётр Козлов', 'Ведущий разработчик'],
  ['e.morozova', 'Екатерина Морозова', 'Менеджер проектов'],
  ['d.volkov', 'Дмитрий Волков', 'Технический директор'],
  ['i.zaitseva', 'Ирина Зайцева', 'Тестировщик'],
  ['s.pavlov', 'Сергей Павлов', 'Аналитик'],
  ['t.semenova', 'Татьяна Семёнова', 'Бухгалтер'],
  ['a.golubev', 'Алексей Голубев', 'Разработчик'],
  ['n.vinogradova', 'Наталья Виноградова', 'Кадры'],
  ['v.bogdanov', 'Виктор Богданов', 'Юрист'],
  ['y.vorobyeva', 'Юлия Воробьёва', 'Редактор'],
  ['k.fedorov', 'Константин Фёдоров', 'Разработчик'],
  ['l.mikhailova', 'Лариса Михайлова', 'Офис-менеджер'],
  ['r.belyaev', 'Роман Беляев', 'Маркетолог'],
  ['g.tarasova', 'Галина Тарасова', 'Переводчик'],
  ['m.belov', 'Максим Белов', 'Дизайнер'],
  ['s.komarova', 'Светлана Комарова', 'Аналитик'],
  ['a.orlov', 'Андрей Орлов', 'Поддержка'],
  ['v.kiseleva', 'Вера Киселёва', 'Преподаватель'],
  ['n.makarov', 'Никита Макаров'],
  ['z.andreeva', 'Зоя Андреева'],
  ['long', 'Александра-Виктория Константинопольская-Рождественская', 'Заместитель руководителя'],
  ['noname', ''],
];

/** Colleagues, friends and family of the user. One has a very long name and one has none. */
export const people: WorldPerson[] = table.map(([nick, name, position]) => ({
  email: mail(nick),
  name,
  nick,
  position,
}));

/**
 * The ten first names and eight last names are cycled separately, so a full name repeats only
 * after 40 attendees. Index 12, for example, combines the third first name with the fifth last
 * name.
 */
const firstNames = ['Анна', 'Борис', 'Вера', 'Глеб', 'Дарья', 'Егор', 'Жанна', 'Захар', 'Инна', 'Кирилл'];
const lastNames = [
  'Авдеенко',
  'Бондаренко',
  'Гриневич',
  'Дьяченко',
  'Живаго',
  'Ковальчук',
  'Левченко',
  'Ткач',
];

/** Attendees for a meeting of hundreds. */
export function createAttendees(size: number): StoredAttendee[] {
  // Responses are handed out in turn, so a list at least as long as the enum contains each status.
  // The fallback below would apply only if the enum had no values.
  const statuses = Object.values(AttendeeStatus);
  return Array.from({ length: size }, (_, index) => ({
    email: mail(`staff${index + 1}`),
    name: `${firstNames[index % firstNames.length]} ${lastNames[index % lastNames.length]}`,
    role: AttendeeRole.REQUIRED,
    status: statuses[index % statuses.length] ?? AttendeeStatus.ACCEPTED,
  }));
}
