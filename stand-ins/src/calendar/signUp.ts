/*
 * Registers a user together with the default calendar that the user owns, and stores both in the
 * given world. The default calendar later serves as the target for events, found by its
 * `isDefault` flag.
 */
import {
  CalendarType,
  MILLISEC_IN_SEC,
  ReminderType,
  TutorialState,
  type User,
  WeekDayName,
} from '@quillon/calendar-api';
import { features } from './features';
import { uidOf } from './hash';
import type { StoredCalendar, World } from './world';
import { zoneOffset } from './zone';

const { MO, TU, WE, TH, FR } = WeekDayName;

/** Returns the machine's time zone, which a browser on the same machine also has. */
const machineZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;

/** Signs up a person as a user with a default calendar. */
export function signUp(world: World, person: { email: string; name: string } & Partial<User>): User {
  const zone = person.timezone?.name ?? machineZone();
  // `person` is spread after the defaults and so overrides them, `tutorial` for instance.
  // `timezone` comes last, because its offset has to be computed for the chosen zone at the
  // world's current time.
  const user: User = {
    workingDays: [MO, TU, WE, TH, FR],
    workingTime: { from: '09:00', to: '18:00' },
    tutorial: TutorialState.START_SCREEN,
    features,
    ...person,
    timezone: { name: zone, offset: zoneOffset(world.now(), zone) / MILLISEC_IN_SEC },
  };
  const { email, name } = user;
  const calendar: StoredCalendar = {
    uid: uidOf(`first calendar of ${email}`),
    title: 'Личный',
    description: '',
    type: CalendarType.PERSONAL,
    color: '#9EDBFF',
    sortWeight: 1,
    isDefault: true,
    owner: { email, name },
    freebusyEnabled: true,
    reminders: [{ type: ReminderType.push, interval: 900 }],
    sync: null,
    members: [],
  };
  // `nameOf` looks users up by lower-case e-mail, so the key must have the same form.
  world.users.set(email.toLowerCase(), user);
  world.calendars.push(calendar);
  return user;
}
