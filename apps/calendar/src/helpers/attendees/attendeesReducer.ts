/*
 * Computes the next state of an event form's attendee picker from the current state and an action,
 * without mutating the old state. The exported reducer switches on the action type and hands
 * larger changes to helper functions. The helpers derive the blocked e-mails and the number of
 * visible people from the chosen list, so code that changes who is in that list has to refresh
 * both. An organizer must be set before people can be picked or free/busy data is applied.
 * Additions and removals are also logged, so that a list that loads late can be merged with what
 * the user has already done.
 */
import { Access, type DateRange } from '@quillon/calendar-api';
import { uniqBy } from 'es-toolkit';
import { type AttendeeAvatarUrl, GlimmetAvatarUrl } from '../avatarUrl';
import { EFormActions } from '../eventForm/formActions';
import { ACCEPT_EVENT_SUCCESS, type AttendeesAction, ECreateEventAttendeesAction } from './actions';
import {
  AVATAR_SIZE,
  type FormAttendee,
  makeAttendee,
  makeNoNameAttendee,
  makeOrganizer,
  skipOrganizer,
} from './FormAttendee';
import { isSameEmail } from './isSameEmail';
import { makeFreeBusyStatus } from './makeFreeBusyStatus';

/** The attendees of a form, and the state of their picker. */
export interface AttendeesState {
  /** The text in the picker. */
  inputValue: string;
  /** The chosen attendees without the organizer, in the order in which they were added. */
  selected: readonly FormAttendee[];
  /** Suggested free slots. */
  suggests: readonly DateRange[];
  /** E-mails that can't be added again. */
  addedEmails: readonly string[];
  /** Number of busy people among the organizer and the attendees with `isFreeBusyVisible`. */
  visibleBusyCount: number;
  /** Number of selected attendees with `isFreeBusyVisible`. */
  freeBusyVisibleCount: number;
  /** Contacts found by the search; `filtered` contains those that can still be selected. */
  searched: { original: readonly FormAttendee[]; filtered: readonly FormAttendee[] };
  isSuggestsShown: boolean;
  /** While this is null, attendees can't be added. */
  organizer: FormAttendee | null;
  userEmail: string;
  /**
   * Kept in the state so that contacts found later get their avatars from the same builder as
   * people already listed.
   */
  attendeeAvatarUrl: AttendeeAvatarUrl;
  /** Includes the organizer, and attendees that aren't loaded yet. */
  attendeesCount: number;
  /** Added since the form opened, including those removed again. */
  newAttendees: readonly FormAttendee[];
  /** E-mails removed since the form opened. */
  deletedAttendees: readonly string[];
}

/**
 * The count starts at 1 although nobody is selected, because the organizer is part of it.
 */
export const defaultAttendeesState: AttendeesState = {
  inputValue: '',
  selected: [],
  suggests: [],
  addedEmails: [],
  visibleBusyCount: 0,
  freeBusyVisibleCount: 0,
  searched: { original: [], filtered: [] },
  isSuggestsShown: false,
  organizer: null,
  userEmail: '',
  attendeeAvatarUrl: new GlimmetAvatarUrl(),
  attendeesCount: 1,
  newAttendees: [],
  deletedAttendees: [],
};

type Attendees = readonly FormAttendee[];
/**
 * Picks the member of the action union with this `type`, so the payload types below follow the
 * action definitions.
 */
type ActionOf<Type extends AttendeesAction['type']> = Extract<AttendeesAction, { type: Type }>;
type FreeBusyResponse = ActionOf<ECreateEventAttendeesAction.FETCH_FREE_BUSY_SUCCESS>['payload'];
type UserAndCalendar = ActionOf<ECreateEventAttendeesAction.SET_USER_AND_CALENDAR>['payload'];

const toEmails = (attendees: Attendees) => attendees.map(({ email }) => email);

const countVisible = (attendees: Attendees) =>
  attendees.filter(({ isFreeBusyVisible }) => isFreeBusyVisible).length;

const isBusyVisible = ({ status, isFreeBusyVisible }: FormAttendee) => status === 'busy' && isFreeBusyVisible;

/**
 * Compares e-mails exactly, including letter case. With organizer `a`, selected `b` and found `a`,
 * `b`, `c`, only `c` is left. Without an organizer, the found list comes back unfiltered.
 */
export function skipSelectedAndOrganizer(
  organizer: FormAttendee | null,
  selected: Attendees,
  original: Attendees,
): Attendees {
  if (!organizer) return original;
  const listedEmails = new Set([organizer.email, ...toEmails(selected)]);
  return original.filter(({ email }) => !listedEmails.has(email));
}

/** Updates which search results can still be selected. */
const filterSearched = (
  { searched: { original } }: AttendeesState,
  organizer: FormAttendee | null,
  selected: Attendees,
): AttendeesState['searched'] => ({
  original,
  filtered: skipSelectedAndOrganizer(organizer, selected, original),
});

/** Applies `change` to all selected attendees and search results. */
const mapAttendees = (
  state: AttendeesState,
  change: (attendee: FormAttendee) => FormAttendee,
): AttendeesState => ({
  ...state,
  selected: state.selected.map(change),
  searched: {
    original: state.searched.original.map(change),
    filtered: state.searched.filtered.map(change),
  },
});

/**
 * Adds a person at the end of the list, or returns the same state object if that isn't possible.
 * The organizer needs a check of their own, because `addedEmails` is rebuilt here from the
 * selected people alone and then lacks the organizer's e-mail.
 */
function selectReducer(state: AttendeesState, attendee: FormAttendee): AttendeesState {
  const { organizer, addedEmails } = state;
  const { email } = attendee;
  if (!organizer || organizer.email === email || addedEmails.includes(email)) return state;
  const added = { ...attendee, isEditable: true };
  const selected = [...state.selected, added];
  // Adding somebody again takes their e-mail off the removals, otherwise a later load would drop
  // them. A person who was added, removed and added again is in `newAttendees` twice, which the
  // merge after a load evens out.
  return {
    ...state,
    selected,
    addedEmails: toEmails(selected),
    attendeesCount: state.attendeesCount + 1,
    freeBusyVisibleCount: countVisible(selected),
    newAttendees: [...state.newAttendees, added],
    deletedAttendees: state.deletedAttendees.filter((deleted) => deleted !== email),
  };
}

function deleteAttendeeReducer(
  state: AttendeesState,
  { email }: Pick<FormAttendee, 'email'>,
): AttendeesState {
  const selected = state.selected.filter((attendee) => attendee.email !== email);
  // The count can cover people who aren't loaded yet, so it drops by the number of entries that
  // really left: with a count of 10 and 3 selected, removing one gives 10 - (3 - 2) = 9. An e-mail
  // that isn't in the list leaves it at 10, but is still recorded, so a later load can't bring
  // that person back.
  return {
    ...state,
    selected,
    searched: filterSearched(state, state.organizer, selected),
    addedEmails: toEmails(selected),
    attendeesCount: state.attendeesCount - (state.selected.length - selected.length),
    // Excludes a busy organizer until the next free/busy response.
    visibleBusyCount: selected.filter(isBusyVisible).length,
    freeBusyVisibleCount: countVisible(selected),
    deletedAttendees: [...state.deletedAttendees, email],
  };
}

function setUserAndCalendarReducer(
  state: AttendeesState,
  { currentUserEmail, currentCalendarOwner }: UserAndCalendar,
): AttendeesState {
  const organizer = makeOrganizer(currentCalendarOwner);
  // The new organizer may be listed in another letter case. An exact comparison would then keep
  // the same person as both organizer and attendee.
  const selected = skipOrganizer(state.selected).filter(({ email }) => !isSameEmail(email, organizer.email));
  return {
    ...state,
    organizer,
    selected,
    searched: filterSearched(state, organizer, selected),
    // Excludes the new organizer, who can be added again once somebody else is the organizer.
    addedEmails: toEmails(selected),
    freeBusyVisibleCount: countVisible(selected),
    attendeesCount: selected.length + 1,
    userEmail: currentUserEmail,
  };
}

function setAttendees(state: AttendeesState, attendees: Attendees): AttendeesState {
  // The last attendee marked as organizer wins. A list without one keeps the current organizer, so
  // people can still be added.
  const organizer = attendees.filter(({ isOrganizer }) => isOrganizer).pop() ?? state.organizer;
  const selected = skipOrganizer(attendees);
  // Here `addedEmails` covers the full list, including an organizer in it. Nobody counts as busy
  // until the next free/busy response, and `attendeesCount` stays as it is because a separate
  // action sets it.
  return {
    ...state,
    organizer,
    selected,
    searched: filterSearched(state, organizer, selected),
    addedEmails: toEmails(attendees),
    visibleBusyCount: 0,
    freeBusyVisibleCount: countVisible(selected),
    inputValue: '',
  };
}

function setLoadedAttendees(state: AttendeesState, loaded: Attendees): AttendeesState {
  // The order matters, because `uniqBy` keeps the first entry for an e-mail, so loaded data wins
  // over a local copy. With `a` and `b` loaded, `b` and `c` added and `a` removed, the result is
  // the loaded `b`, then `c`.
  const remaining = [...loaded, ...state.newAttendees].filter(
    ({ email }) => !state.deletedAttendees.includes(email),
  );
  const attendees = uniqBy(remaining, ({ email }) => email);
  // A load can finish while the user is typing, so the text that `setAttendees` resets is put
  // back.
  return { ...setAttendees(state, attendees), inputValue: state.inputValue };
}

function fetchFreeBusyReducer(
  state: AttendeesState,
  { freeBusy, eventInterval, access }: FreeBusyResponse,
): AttendeesState {
  if (!state.organizer) return state;
  /** Only updates "free" and "busy". Other statuses come from the invitation, and are kept. */
  const update = (attendee: FormAttendee): FormAttendee => {
    if (attendee.status !== 'free' && attendee.status !== 'busy') return attendee;
    const status = makeFreeBusyStatus(attendee.email, freeBusy, eventInterval);
    // Returning the same object for an unchanged status is what lets the identity comparison below
    // detect that nothing changed.
    return status === attendee.status ? attendee : { ...attendee, status };
  };
  const organizer = update(state.organizer);
  const updated = state.selected.map((attendee) =>
    state.addedEmails.includes(attendee.email) ? update(attendee) : attendee,
  );
  // Keeping the same array avoids a re-render.
  const isSame = updated.every((attendee, index) => attendee === state.selected[index]);
  const selected = isSame ? state.selected : updated;
  // A busy organizer counts whatever their `isFreeBusyVisible` says. Together with one visible and
  // one hidden busy attendee, that gives 1 + 1 = 2.
  const visibleBusyCount = selected.filter(isBusyVisible).length + (organizer.status === 'busy' ? 1 : 0);
  // Slots are offered to the organizer, and to others if their access is anything but `READ`.
  const canMove = organizer.email === state.userEmail || access !== Access.READ;
  return {
    ...state,
    organizer,
    selected,
    visibleBusyCount,
    isSuggestsShown: canMove && selected.length > 0 && visibleBusyCount > 0,
  };
}

/**
 * Also overwrites statuses from an invitation. Free/busy responses skip every status except `free`
 * and `busy`, so only after this reset can they update those people.
 */
function resetStatusReducer(state: AttendeesState): AttendeesState {
  const reset = (attendee: FormAttendee): FormAttendee => ({ ...attendee, status: 'free' });
  return { ...mapAttendees(state, reset), organizer: state.organizer && reset(state.organizer) };
}

/**
 * Changes the selected person and the matching search results together, so that the copies don't
 * disagree.
 */
function toggleFreeBusy(state: AttendeesState, email: string): AttendeesState {
  const toggled = mapAttendees(state, (attendee) =>
    attendee.email === email ? { ...attendee, isFreeBusyVisible: !attendee.isFreeBusyVisible } : attendee,
  );
  return { ...toggled, freeBusyVisibleCount: countVisible(toggled.selected) };
}

/** Used both by forms with their own state and by the form store. */
export function attendees(state = defaultAttendeesState, action: AttendeesAction): AttendeesState {
  switch (action.type) {
    case ECreateEventAttendeesAction.SET_ATTENDEE_AVATAR_URL: {
      const avatarUrl = action.payload;
      const updateAvatar = (attendee: FormAttendee): FormAttendee => ({
        ...attendee,
        avatar: avatarUrl.getUrl(attendee.email, AVATAR_SIZE),
      });
      return { ...mapAttendees(state, updateAvatar), attendeeAvatarUrl: avatarUrl };
    }
    case ECreateEventAttendeesAction.SET_CONTACTS_SUCCESS: {
      const original = action.payload.map((contact) => makeAttendee(contact, state.attendeeAvatarUrl));
      const filtered = skipSelectedAndOrganizer(state.organizer, state.selected, original);
      return { ...state, searched: { original, filtered } };
    }
    case ECreateEventAttendeesAction.SET_INPUT_VALUE:
      return { ...state, inputValue: action.payload };
    case ECreateEventAttendeesAction.SELECT_ATTENDEE:
      return selectReducer(state, action.payload);
    // Goes through the same checks as a picked contact, so it can't repeat the organizer or
    // somebody already listed.
    case ECreateEventAttendeesAction.CREATE_ATTENDEE:
      return selectReducer(state, makeNoNameAttendee(action.payload));
    case ECreateEventAttendeesAction.DELETE_ATTENDEE:
      return deleteAttendeeReducer(state, action.payload);
    case ECreateEventAttendeesAction.SET_USER_AND_CALENDAR:
      return setUserAndCalendarReducer(state, action.payload);
    case ECreateEventAttendeesAction.FETCH_FREE_BUSY_SUCCESS:
      return fetchFreeBusyReducer(state, action.payload);
    case ECreateEventAttendeesAction.SET_SUGGESTS:
      return { ...state, suggests: action.payload };
    case ECreateEventAttendeesAction.RESET_ATTENDEES_STATUS:
      return resetStatusReducer(state);
    case ECreateEventAttendeesAction.SET_ATTENDEE:
      return setAttendees(state, action.payload);
    case ECreateEventAttendeesAction.SET_LOADED_ATTENDEES:
      return setLoadedAttendees(state, action.payload);
    case ECreateEventAttendeesAction.SET_ATTENDEES_COUNT:
      return { ...state, attendeesCount: action.payload };
    case ECreateEventAttendeesAction.SET_USER:
      return { ...state, userEmail: action.payload.email };
    case ECreateEventAttendeesAction.TOGGLE_FREE_BUSY_VISIBLE:
      return toggleFreeBusy(state, action.payload);
    // Drops the organizer too, so nobody can be added until another one is set.
    case ECreateEventAttendeesAction.RESET:
      return defaultAttendeesState;
    case EFormActions.CLEAR_SAVED:
      // The organizer has to survive, because the cleared form would otherwise ignore every
      // selection.
      return { ...defaultAttendeesState, organizer: state.organizer, userEmail: state.userEmail };
    case ACCEPT_EVENT_SUCCESS: {
      // Finds the user's own entry in any letter case. The organizer's status isn't touched.
      const updateStatus = (attendee: FormAttendee): FormAttendee =>
        isSameEmail(attendee.email, state.userEmail) ? { ...attendee, status: action.payload } : attendee;
      return { ...state, selected: state.selected.map(updateStatus) };
    }
    default:
      return state;
  }
}
