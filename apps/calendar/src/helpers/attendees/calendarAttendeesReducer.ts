/*
 * Holds the list of people who share a calendar, together with the suggestions and search text of
 * its picker. The action creators wrap a caller's `dispatch`, and the reducer turns their actions
 * into new states. Suggestions are filtered when they arrive, against the owner and list of that
 * moment, so both should be set first. E-mails are compared exactly, including letter case.
 */
import { uniqBy } from 'es-toolkit';
import type { Action } from '../../utils/actions';
import type { FormAttendee } from './FormAttendee';

/** A list of people with whom a calendar is shared, and the state of its picker. */
export interface CalendarAttendeesState {
  /** Without duplicates. One of a calendar's lists includes the owner. */
  selected: readonly FormAttendee[];
  /** People suggested by the picker. */
  suggests: readonly FormAttendee[];
  /** The text in the picker. */
  search: string;
  /** The owner is never suggested. */
  ownerEmail: string;
}

export const attendeesDefaultState: CalendarAttendeesState = {
  selected: [],
  suggests: [],
  search: '',
  ownerEmail: '',
};

export enum EAttendeesAction {
  SET_SEARCH = '@attendees/SET_SEARCH',
  SET_SUGGESTS = '@attendees/SET_SUGGESTS',
  SET_OWNER = '@attendees/SET_OWNER',
  SET_ATTENDEES = '@attendees/SET_ATTENDEES',
  ADD_ATTENDEE = '@attendees/ADD_ATTENDEE',
  DELETE_ATTENDEE = '@attendees/DELETE_ATTENDEE',
}

/**
 * Ties each action type to its payload, so that the `switch` in the reducer narrows
 * `action.payload` without casts.
 */
type CalendarAttendeesAction =
  | Action<EAttendeesAction.SET_SEARCH | EAttendeesAction.SET_OWNER, string>
  | Action<EAttendeesAction.SET_SUGGESTS | EAttendeesAction.SET_ATTENDEES, readonly FormAttendee[]>
  | Action<EAttendeesAction.ADD_ATTENDEE, FormAttendee>
  | Action<EAttendeesAction.DELETE_ATTENDEE, Pick<FormAttendee, 'email'>>;

/**
 * Takes any function that accepts an action, so the same creators work with a store, a React
 * reducer or a plain variable.
 */
export const getActions = (dispatch: (action: CalendarAttendeesAction) => void) => ({
  setSearch: (payload: string) => dispatch({ type: EAttendeesAction.SET_SEARCH, payload }),
  setSuggests: (payload: readonly FormAttendee[]) =>
    dispatch({ type: EAttendeesAction.SET_SUGGESTS, payload }),
  setOwnerEmail: (payload: string) => dispatch({ type: EAttendeesAction.SET_OWNER, payload }),
  setAttendees: (payload: readonly FormAttendee[]) =>
    dispatch({ type: EAttendeesAction.SET_ATTENDEES, payload }),
  addAttendee: (payload: FormAttendee) => dispatch({ type: EAttendeesAction.ADD_ATTENDEE, payload }),
  deleteAttendee: (payload: Pick<FormAttendee, 'email'>) =>
    dispatch({ type: EAttendeesAction.DELETE_ATTENDEE, payload }),
});

/**
 * The first entry for an e-mail is kept, and later ones are dropped.
 */
const uniqByEmail = (attendees: readonly FormAttendee[]) => uniqBy(attendees, ({ email }) => email);

const withoutEmails = (attendees: readonly FormAttendee[], emails: readonly string[]) =>
  attendees.filter(({ email }) => !emails.includes(email));

export function reducer(
  state: CalendarAttendeesState,
  action: CalendarAttendeesAction,
): CalendarAttendeesState {
  const { selected, suggests, ownerEmail } = state;
  switch (action.type) {
    // Doesn't filter suggestions that are already there; the new owner is left out from the next
    // `SET_SUGGESTS` on.
    case EAttendeesAction.SET_OWNER:
      return { ...state, ownerEmail: action.payload };
    case EAttendeesAction.SET_SEARCH:
      return { ...state, search: action.payload };
    case EAttendeesAction.SET_SUGGESTS: {
      const listedEmails = [ownerEmail, ...selected.map(({ email }) => email)];
      return { ...state, suggests: withoutEmails(action.payload, listedEmails) };
    }
    case EAttendeesAction.SET_ATTENDEES:
      return { ...state, selected: uniqByEmail(action.payload) };
    // Adding a listed person keeps the existing entry and its position, but still resets the
    // search and removes the person from the suggestions.
    case EAttendeesAction.ADD_ATTENDEE:
      return {
        ...state,
        selected: uniqByEmail([...selected, action.payload]),
        suggests: withoutEmails(suggests, [action.payload.email]),
        search: '',
      };
    // The removed person isn't suggested again until new suggestions arrive, because filtered
    // entries aren't stored.
    case EAttendeesAction.DELETE_ATTENDEE:
      return { ...state, selected: withoutEmails(selected, [action.payload.email]), search: '' };
    default:
      return state;
  }
}
