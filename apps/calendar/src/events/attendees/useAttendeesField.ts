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
  /** The attendees with which the form opened. If the array changes, the field is updated with it. */
  initialValue: readonly FormAttendee[];
  /** Includes attendees that aren't loaded yet and, unless the server has omitted them, the organizer. */
  initialAttendeesCount: number;
  /** The organizer of the edited event. */
  organizer: Person;
  /** Called with all attendees, the organizer first, and with the e-mails of removed attendees. */
  onChange: (attendees: FormAttendee[], deletedAttendees: string[]) => void;
  /** The user's response to the invitation. */
  status?: AttendeeStatus;
  /** Owner of the chosen calendar, who organizes a new event. */
  calendarOwner?: Person;
  attendeesLoadingStatus: AttendeesLoadingStatus;
  onOpen?: () => void;
  onClose?: () => void;
}

/** Manages the attendees of an open form and the contacts to choose from. The returned handlers are stable. */
export function useAttendeesField(props: AttendeesFieldOptions) {
  const { mode, initialValue, initialAttendeesCount, userEmail, calendarOwner, zorvans } = props;
  const [state, dispatch] = useReducer(attendees, defaultAttendeesState);
  const [deleted, dispatchDeleted] = useReducer(deletedAttendees, defaultDeletedAttendeesState);
  const isInitialised = useRef(false);
  const hasEmitted = useRef(false);
  const contacts = useContacts(userEmail);
  const { isSchedulerVisible, freeIntervals } = useAttendeesFreeBusy(state, dispatch, props);

  const { organizer, selected, attendeesCount } = state;
  /** The server may omit the organizer. The picker still needs one to add attendees, but it must not be saved. */
  const isOrganizerListed = mode === 'create' || initialValue.some(({ isOrganizer }) => isOrganizer);

  const emitChange = () => {
    const others = skipOrganizer(selected);
    hasEmitted.current = true;
    props.onChange(organizer && isOrganizerListed ? [organizer, ...others] : others, [...deleted]);
  };

  // A layout effect, because passive effects would run after a click that saves the form.
  useLayoutEffect(() => {
    if (isInitialised.current) emitChange();
    // `selected.length` is needed too, because `attendeesCount` doesn't change when more attendees are loaded.
  }, [attendeesCount, deleted.length, selected.length]);

  useLayoutEffect(() => {
    if (hasEmitted.current) emitChange();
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

    // Keep the user's changes when more attendees are loaded.
    const isFirstList = props.attendeesLoadingStatus === AttendeesLoadingStatus.INITIAL;
    dispatch(isFirstList ? setAttendees(all) : setLoadedAttendees(all));
    // Responses to another event's invitation don't apply to a new event.
    if (mode === 'create') dispatch(resetAttendeeStatus());
    contacts.search(isFirstList ? '' : state.inputValue);
  }, [userEmail, initialValue]);

  // Must run after the effect above, whose list doesn't include a response given in the open form.
  useEffect(() => {
    if (!props.status) return;
    dispatch(setUser({ email: userEmail }));
    dispatch({ type: ACCEPT_EVENT_SUCCESS, payload: mapToAttendeeActionStatus(props.status) });
  }, [userEmail, initialValue, props.status]);

  // Must run after the effect that sets the list, because that effect may have removed the organizer.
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

  const [clearCount, incrementClearCount] = useReducer((count: number) => count + 1, 0);
  // Search in an effect, because pasting a list of e-mails clears the input for each one and may leave text in it.
  useUpdateEffect(() => contacts.search(state.inputValue), [clearCount]);

  /** Clears the input, so that all contacts are listed again. */
  const clearInput = () => {
    dispatch(setAttendeesInputValue(''));
    incrementClearCount();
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
      // Reuse the spelling of a removed e-mail, because a save would treat a different one as another person.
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
