import type { Access, DateRange, Person, TimeInput, User } from '@quillon/calendar-api';
import { type Action, createAction } from '../../utils/actions';
import type { AttendeeAvatarUrl } from '../avatarUrl';
import type { UserContact } from '../contacts';
import type { formActionCreators } from '../eventForm/formActions';
import type { FormAttendee, FormAttendeeStatus } from './FormAttendee';

/** Front ends rely on these values, so some of them differ from their keys. */
export enum ECreateEventAttendeesAction {
  INIT_CONTACTS = '@create/attendees/INIT_CONTACTS',
  SET_CONTACTS_SUCCESS = '@create/attendees/SET_CONTACTS_SUCCESS',
  SET_CONTACTS_ERROR = '@create/attendees/SET_CONTACTS_ERROR',
  SET_INPUT_VALUE = '@create/attendees/SET_INPUT_VALUE',
  SELECT_ATTENDEE = '@create/attendees/SELECT_ATTENDEE',
  DELETE_ATTENDEE = '@create/attendees/DELETE_ATTENDEE',
  CREATE_ATTENDEE = '@create/attendees/CREATE_ATTENDEE',
  SET_USER_AND_CALENDAR = '@create/attendees/SET_USER_AND_CALENDAR',
  SET_USER = '@form/attendees/SET_USER',
  SET_ATTENDEE = '@form/attendees/SET_ATTENDEE',
  SET_LOADED_ATTENDEES = '@form/attendees/SET_LOADED_ATTENDEES',
  SET_ATTENDEES_COUNT = '@form/attendees/SET_ATTENDEE_COUNT',
  SET_SUGGESTS = '@create/attendees/SET_SUGGESTS',
  SET_ATTENDEE_AVATAR_URL = '@create/attendees/SET_ATTENDEE_AVATAR_URL',
  FETCH_FREE_BUSY_SUCCESS = '@create/attendees/FREE_BUSY_SUCCESS',
  FETCH_FREE_BUSY_ERROR = '@create/attendees/FREE_BUSY_ERROR',
  RESET_ATTENDEES_STATUS = '@create/attendees/RESET_ATTENDEE_STATUS',
  CHANGED = '@form/attendees/CHANGED',
  RESET = '@form/attendees/RESET',
  TOGGLE_FREE_BUSY_VISIBLE = '@form/attendees/SET_FREE_BUSY_VISIBLE',
}

/** The user has responded to the invitation. The payload is the response. */
export const ACCEPT_EVENT_SUCCESS = '@edit/ACCEPT_EVENT_SUCCESS';

/** The busy times of one person. */
export interface AttendeeFreeBusy {
  email: string;
  freebusy: readonly { from: TimeInput; to: TimeInput }[];
}

interface UserAndCalendar {
  currentUserEmail: string;
  currentCalendarOwner: Person;
}

interface FreeBusyResponse {
  freeBusy: readonly AttendeeFreeBusy[];
  eventInterval: DateRange;
  /** The user's access to the event. */
  access: Access;
}

const Types = ECreateEventAttendeesAction;

export const attendeesActionCreators = {
  initContacts: createAction(Types.INIT_CONTACTS),
  setContactsSuccess: createAction(
    Types.SET_CONTACTS_SUCCESS,
    (contacts: readonly Pick<UserContact, 'email' | 'name' | 'id'>[]) => contacts,
  ),
  setContactsError: createAction(Types.SET_CONTACTS_ERROR),
  setAttendeesInputValue: createAction(Types.SET_INPUT_VALUE, (value: string) => value),
  selectAttendee: createAction(Types.SELECT_ATTENDEE, (attendee: FormAttendee) => attendee),
  deleteAttendee: createAction(Types.DELETE_ATTENDEE, (attendee: Pick<FormAttendee, 'email'>) => attendee),
  createAttendee: createAction(Types.CREATE_ATTENDEE, (email: string) => email),
  /** Makes the owner of the calendar the organizer of a new event. */
  setUserAndCalendar: createAction(Types.SET_USER_AND_CALENDAR, (people: UserAndCalendar) => people),
  setUser: createAction(Types.SET_USER, (user: Pick<User, 'email'>) => user),
  /** Sets all attendees, including the organizer. */
  setAttendees: createAction(Types.SET_ATTENDEE, (attendees: readonly FormAttendee[]) => attendees),
  /** Sets a longer list that was loaded later, but keeps the additions and removals that the user has made so far. */
  setLoadedAttendees: createAction(
    Types.SET_LOADED_ATTENDEES,
    (attendees: readonly FormAttendee[]) => attendees,
  ),
  setAttendeesCount: createAction(Types.SET_ATTENDEES_COUNT, (count: number) => count),
  setSuggests: createAction(Types.SET_SUGGESTS, (suggests: readonly DateRange[]) => suggests),
  setAttendeeAvatarUrl: createAction(
    Types.SET_ATTENDEE_AVATAR_URL,
    (avatarUrl: AttendeeAvatarUrl) => avatarUrl,
  ),
  fetchFreeBusySuccess: createAction(Types.FETCH_FREE_BUSY_SUCCESS, (answer: FreeBusyResponse) => answer),
  fetchFreeBusyError: createAction(Types.FETCH_FREE_BUSY_ERROR),
  resetAttendeeStatus: createAction(Types.RESET_ATTENDEES_STATUS),
  attendeesChanged: createAction(Types.CHANGED),
  reset: createAction(Types.RESET),
  toggleFreeBusyVisible: createAction(Types.TOGGLE_FREE_BUSY_VISIBLE, (email: string) => email),
};

type ActionsOf<Creators extends Record<string, (...args: never[]) => unknown>> = ReturnType<
  Creators[keyof Creators]
>;

/** All actions that concern the attendees of a form. The reducers ignore some of them. */
export type AttendeesAction =
  | ActionsOf<typeof attendeesActionCreators>
  | ReturnType<typeof formActionCreators.clearSaved>
  | Action<typeof ACCEPT_EVENT_SUCCESS, FormAttendeeStatus>;
