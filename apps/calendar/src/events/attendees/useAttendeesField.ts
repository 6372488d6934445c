import type { AttendeeStatus, Person } from '@quillon/calendar-api';
import { useEffect, useLayoutEffect, useReducer, useRef } from 'react';
import { mapToAttendeeActionStatus } from '../../helpers/attendeeStatus';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import { ACCEPT_EVENT_SUCCESS, attendeesActionCreators } from '../../helpers/attendees/actions';
import { attendees, defaultAttendeesState } from '../../helpers/attendees/attendeesReducer';
import {
  defaultDeletedAttendeesState,
  deletedAttendees,
} from '../../helpers/attendees/deletedAttendeesReducer';
import { type FormAttendee, makeOrganizer, skipOrganizer } from '../../helpers/attendees/FormAttendee';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { useContacts } from '../../hooks/contacts/useContacts';
import { useStableHandlers } from '../../utils/useStableHandlers';
import { useUpdateEffect } from '../../utils/useUpdateEffect';
import { type AttendeesFreeBusyOptions, useAttendeesFreeBusy } from './useAttendeesFreeBusy';

const {
  createAttendee,
  deleteAttendee,
  reset,
  resetAttendeeStatus,
  selectAttendee,
  setAttendees,
  setAttendeesCount,
  setAttendeesInputValue,
  setContactsSuccess,
  setLoadedAttendees,
  setUser,
  setUserAndCalendar,
  toggleFreeBusyVisible,
} = attendeesActionCreators;

export interface AttendeesFieldOptions extends AttendeesFreeBusyOptions {
  /** The attendees with which the form opened. A new list is taken in anew. */
  initialValue: readonly FormAttendee[];
  /** The organizer included; can exceed the list. */
  initialAttendeesCount: number;
  /** Who organizes the event that is edited. */
  organizer: Person;
  /** Given everybody who takes part, the organizer first, and the e-mails that were removed. */
  onChange: (attendees: FormAttendee[], deletedAttendees: string[]) => void;
  /** The user's answer to the invitation that is edited. */
  status?: AttendeeStatus;
  /** Owner of the chosen calendar, who organizes a new event. */
  calendarOwner?: Person;
  attendeesLoadingStatus: AttendeesLoadingStatus;
  onOpen?: () => void;
  onClose?: () => void;
}

/**
 * The attendees of an open form with the contacts to choose from. The handlers stay the same for the component's whole life.
 */
export function useAttendeesField(props: AttendeesFieldOptions) {
  const { mode, initialValue, initialAttendeesCount, userEmail, calendarOwner, zorvans } = props;
  const [state, dispatch] = useReducer(attendees, defaultAttendeesState);
  const [deleted, dispatchDeleted] = useReducer(deletedAttendees, defaultDeletedAttendeesState);
  const isInitialised = useRef(false);
  const isWritten = useRef(false);
  const contacts = useContacts(userEmail);
  const { isSchedulerVisible, freeIntervals } = useAttendeesFreeBusy(state, dispatch, props);

  const { organizer, selected, attendeesCount } = state;
  /** The server may leave the organizer out of the attendees. Nobody could be added then, and saves must not add one. */
  const isOrganizerListed = mode === 'create' || initialValue.some(({ isOrganizer }) => isOrganizer);

  const write = () => {
    const others = skipOrganizer(selected);
    isWritten.current = true;
    props.onChange(organizer && isOrganizerListed ? [organizer, ...others] : others, [...deleted]);
  };

  // Before the click that may save the form. Passive effects come after it.
  useLayoutEffect(() => {
    if (isInitialised.current) write();
    // More attendees can be loaded than at first; the count knows of them already.
  }, [attendeesCount, deleted.length, selected.length]);

  useLayoutEffect(() => {
    if (isWritten.current) write();
  }, [organizer?.email]);

  useEffect(() => {
    const { loading, contacts: found } = contacts.state;
    if (!loading && found.length > 0) dispatch(setContactsSuccess(found));
  }, [contacts.state.loading]);

  useEffect(() => {
    dispatch(setAttendeesCount(initialAttendeesCount + (isOrganizerListed ? 0 : 1)));
  }, [initialAttendeesCount]);

  useEffect(() => {
    if (!userEmail) return;
    if (initialValue.length === 0) {
      dispatch(reset());
      dispatchDeleted(formActionCreators.clearSaved());
    }
    isInitialised.current = true;
    const all = isOrganizerListed ? initialValue : [makeOrganizer(props.organizer), ...initialValue];
    if (all.length === 0) return;

    // What the user has changed stays when more attendees are loaded.
    const isFirstList = props.attendeesLoadingStatus === AttendeesLoadingStatus.INITIAL;
    dispatch(isFirstList ? setAttendees(all) : setLoadedAttendees(all));
    // Answers to another event's invitation mean nothing to a new one.
    if (mode === 'create') dispatch(resetAttendeeStatus());
    contacts.search(isFirstList ? '' : state.inputValue);
  }, [userEmail, initialValue]);

  // Follows the effect above: the list is from before an answer that is given in the open form.
  useEffect(() => {
    if (!props.status) return;
    dispatch(setUser({ email: userEmail }));
    dispatch({ type: ACCEPT_EVENT_SUCCESS, payload: mapToAttendeeActionStatus(props.status) });
  }, [userEmail, initialValue, props.status]);

  // Follows the first effect for the list, which can have taken the organizer away.
  useEffect(() => {
    if (mode !== 'create' || !userEmail || !calendarOwner?.email) return;
    const { email, name } = calendarOwner;
    dispatch(
      setUserAndCalendar({
        currentUserEmail: userEmail,
        currentCalendarOwner: { email, name: name || email },
      }),
    );
    contacts.search();
  }, [userEmail, initialValue, calendarOwner?.email]);

  const [clearings, countClearing] = useReducer((count: number) => count + 1, 0);
  // A pasted list clears the input for each of its addresses, and may leave text in it.
  useUpdateEffect(() => contacts.search(state.inputValue), [clearings]);

  /** Back to an empty input, with the whole list of contacts. */
  const clearInput = () => {
    dispatch(setAttendeesInputValue(''));
    countClearing();
  };

  const isListed = (email: string) =>
    [organizer, ...selected].some((attendee) => attendee && isSameEmail(attendee.email, email));

  const handlers = useStableHandlers({
    onOpen() {
      props.onOpen?.();
      zorvans?.openAttendees();
    },
    onClose() {
      props.onClose?.();
      zorvans?.closeAttendees();
    },
    onChange(text: string) {
      contacts.search(text);
      dispatch(setAttendeesInputValue(text));
    },
    onSelect(attendee: FormAttendee) {
      if (isListed(attendee.email)) return clearInput();
      dispatchDeleted(selectAttendee(attendee));
      dispatch(selectAttendee(attendee));
      dispatch(setContactsSuccess(contacts.state.contacts));
      clearInput();
      zorvans?.selectAttendee();
    },
    onEmailSelect(text: string) {
      if (isListed(text)) return clearInput();
      // Who was removed comes back under the same spelling: saves would take another one for another person.
      const email = deleted.find((removed) => isSameEmail(removed, text)) ?? text.toLowerCase();
      dispatch(createAttendee(email));
      clearInput();
      zorvans?.selectAttendee();
    },
    onDelete(attendee: FormAttendee) {
      dispatchDeleted(deleteAttendee(attendee));
      dispatch(deleteAttendee(attendee));
      zorvans?.deleteAttendee();
    },
    onFreeBusyVisibleClick: (email: string) => dispatch(toggleFreeBusyVisible(email)),
    onSendToAllClick: () => zorvans?.clickSendToAll(),
  });

  return { state, handlers, isSchedulerVisible, freeIntervals };
}
