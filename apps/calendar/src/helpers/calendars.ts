import { Access, type Calendar, CalendarStatus, CalendarType, type Person } from '@quillon/calendar-api';
import { isSameEmail } from './attendees/isSameEmail';
import type { FormType } from './eventForm/formActions';
import { CALENDAR_TITLE_PLACEHOLDER } from './titlePlaceholders';

type User = Pick<Person, 'email'>;
type OwnedCalendar = Pick<Calendar, 'access' | 'owner'>;
type FormCalendar = OwnedCalendar & Pick<Calendar, 'type' | 'status'>;

/** An option of a calendar select; `value` is the calendar's uid. */
export interface CalendarOption {
  text: string;
  value: string;
  color: string;
}

export const isEditable = ({ access }: Pick<Calendar, 'access'>): boolean =>
  access === Access.WRITE || access === Access.FULL;

/** Returns false for calendars without an `owner`. */
export const isOwner = ({ owner }: Partial<Pick<Calendar, 'owner'>>, { email }: User): boolean =>
  Boolean(owner && isSameEmail(owner.email, email));

const isAccepted = ({ status }: Pick<Calendar, 'status'>): boolean => status === CalendarStatus.ACCEPTED;

/**
 * New events can go to any calendar that the user can write to, but saved ones can only move between the user's own
 * calendars. Imported calendars belong to the user too, but are read-only.
 */
const canHoldEvent = (calendar: OwnedCalendar, user: User, formType: FormType): boolean =>
  isEditable(calendar) && (formType === 'create' || isOwner(calendar, user));

/** The calendars that an event form offers. */
export const filterCalendars = <Item extends FormCalendar>(
  calendars: readonly Item[],
  user: User,
  formType: FormType,
): Item[] =>
  calendars.filter(
    (calendar) =>
      isAccepted(calendar) &&
      calendar.type !== CalendarType.HOLIDAYS &&
      canHoldEvent(calendar, user, formType),
  );

/** Whether an event form lets the user choose a calendar, or only names the selected one. */
export const isSelectShown = (
  calendars: readonly Pick<Calendar, 'status'>[],
  user: User,
  selectedCalendar: OwnedCalendar | undefined,
  formType: FormType,
): boolean =>
  calendars.filter(isAccepted).length > 1 &&
  selectedCalendar !== undefined &&
  canHoldEvent(selectedCalendar, user, formType);

export const calendarOptionMapper = ({
  title,
  uid,
  color,
}: Pick<Calendar, 'title' | 'uid' | 'color'>): CalendarOption => ({
  text: title || CALENDAR_TITLE_PLACEHOLDER,
  value: uid,
  color,
});

/** Returns the event's calendar. Falls back to the last one chosen for a new event, then to the first option. */
export const getSelectedCalendarOption = (
  selectedCalendar: Pick<Calendar, 'title' | 'uid' | 'color'> | undefined,
  options: readonly CalendarOption[],
  activeCalendarUid: string | null,
): CalendarOption | undefined =>
  selectedCalendar
    ? calendarOptionMapper(selectedCalendar)
    : (options.find(({ value }) => value === activeCalendarUid) ?? options[0]);
