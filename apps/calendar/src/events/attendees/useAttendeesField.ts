import { Access, type DateRange, type Person, type User } from '@quillon/calendar-api';
import { uniq } from 'es-toolkit';
import { useEffect, useLayoutEffect, useReducer, useRef, useState } from 'react';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import { attendeesActionCreators } from '../../helpers/attendees/actions';
import { attendees, defaultAttendeesState } from '../../helpers/attendees/attendeesReducer';
import {
  defaultDeletedAttendeesState,
  deletedAttendees,
} from '../../helpers/attendees/deletedAttendeesReducer';
import { type FormAttendee, makeOrganizer, skipOrganizer } from '../../helpers/attendees/FormAttendee';
import { type FormType, formActionCreators } from '../../helpers/eventForm/formActions';
import { useContacts } from '../../hooks/contacts/useContacts';
import { useAppConfiguration } from '../../services/appConfiguration';
import { isKonvoDesktop, isKonvoTouch, isPlovrekAuthEnabled } from '../../utils/source';
import { useLatest } from '../../utils/useLatest';
import { useUpdateEffect } from '../../utils/useUpdateEffect';
import type { AttendeesZorvans } from '../analytics/useAnalyticsActions';
import { getVisibleFreeBusy } from './getVisibleFreeBusy';
import { useFreeBusy } from './useFreeBusy';
import { useFreeBusyScheduler } from './useFreeBusyScheduler';
import { useHolidays } from './useHolidays';

const {
  createAttendee,
  deleteAttendee,
  fetchFreeBusySuccess,
  reset,
  resetAttendeeStatus,
  selectAttendee,
  setAttendees,
  setAttendeesCount,
  setAttendeesInputValue,
  setContactsSuccess,
  setLoadedAttendees,
  setSuggests,
  setUserAndCalendar,
  toggleFreeBusyVisible,
} = attendeesActionCreators;

export interface AttendeesFieldOptions {
  mode: FormType;
  /** What the user may do with the event. */
  access: Access;
  /** The attendees with which the form opened. A new list is taken in anew. */
  initialValue: readonly FormAttendee[];
  /** The organizer included; can exceed the list. */
  initialAttendeesCount: number;
  /** Who organizes the event that is edited. */
  organizer: Person;
  /** Given everybody who takes part, the organizer first, and the e-mails that were removed. */
  onChange: (attendees: FormAttendee[], deletedAttendees: string[]) => void;
  userEmail: string;
  userWorkingDays: User['workingDays'];
  userWorkingTime: User['workingTime'];
  /** Owner of the chosen calendar, who organizes a new event. */
  calendarOwner?: Person;
  eventInterval: DateRange;
  /** An event that is edited makes nobody busy. */
  currentEventUid: string;
  attendeesLoadingStatus: AttendeesLoadingStatus;
  zorvans?: AttendeesZorvans;
  onOpen?: () => void;
  onClose?: () => void;
}

const toEmails = (people: readonly { email: string }[]): string[] => people.map(({ email }) => email);

/**
 * The attendees of an open form with all that happens around them: contacts to choose from, who is busy, and when everybody
 * is free. The handlers stay the same for the component's whole life.
 */
export function useAttendeesField(props: AttendeesFieldOptions) {
  const { mode, access, initialValue, initialAttendeesCount, userEmail, calendarOwner, zorvans } = props;
  const { eventInterval } = props;
  const [state, dispatch] = useReducer(attendees, defaultAttendeesState);
  const [deleted, dispatchDeleted] = useReducer(deletedAttendees, defaultDeletedAttendeesState);
  const isInitialised = useRef(false);
  const isWritten = useRef(false);
  const { source } = useAppConfiguration();
  const contacts = useContacts(
    userEmail,
    isKonvoTouch(source) || (isKonvoDesktop(source) && isPlovrekAuthEnabled()),
  );
  const freeBusy = useFreeBusy();
  const holidays = useHolidays();
  const scheduler = useFreeBusyScheduler();

  const { organizer, selected, attendeesCount, freeBusyVisibleCount, suggests } = state;
  const eventStart = {
    from: eventInterval.from,
    excludeId: mode === 'edit' ? props.currentEventUid : undefined,
  };
  /** The server may leave the organizer out of the attendees. Nobody could be added then, and saves must not add one. */
  const isOrganizerListed = mode === 'create' || initialValue.some(({ isOrganizer }) => isOrganizer);

  const write = () => {
    const others = skipOrganizer(selected);
    isWritten.current = true;
    props.onChange(organizer && isOrganizerListed ? [organizer, ...others] : others, [...deleted]);
  };

  const updateStatuses = () =>
    dispatch(fetchFreeBusySuccess({ freeBusy: freeBusy.data, eventInterval, access: Access.FULL }));

  const handleLoadSuggests = () => {
    const { visibleFreeBusy } = getVisibleFreeBusy(selected, freeBusy.data, organizer);
    const slots = freeBusy.getSuggests({
      eventInterval,
      holidays,
      duration: Math.floor((eventInterval.to.getTime() - eventInterval.from.getTime()) / 1000),
      userWorkingDays: props.userWorkingDays,
      userWorkingTime: props.userWorkingTime,
      freeBusy: visibleFreeBusy,
    });
    dispatch(setSuggests(slots));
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

  useUpdateEffect(() => {
    freeBusy.loadAll({ ...eventStart, emails: uniq([...toEmails(selected), userEmail]) });
    dispatch(resetAttendeeStatus());
  }, [eventInterval.from.getTime(), eventInterval.to.getTime()]);

  useEffect(() => {
    if (freeBusy.loading) return;
    updateStatuses();
    if (access === Access.FULL) handleLoadSuggests();
  }, [freeBusy.loading, freeBusy.data]);

  useEffect(() => {
    if (!userEmail) return;
    if (initialValue.length === 0) {
      dispatch(reset());
      dispatchDeleted(formActionCreators.clearSaved());
      freeBusy.clearAll();
    }
    isInitialised.current = true;
    const all = isOrganizerListed ? initialValue : [makeOrganizer(props.organizer), ...initialValue];
    if (all.length === 0) return;

    // What the user has changed stays when more attendees are loaded.
    const isFirstList = props.attendeesLoadingStatus === AttendeesLoadingStatus.INITIAL;
    const emails = uniq(toEmails(isFirstList ? all : [...all, ...selected]));
    const others = emails.filter((email) => email !== userEmail);
    scheduler.setAttendeesEmails(others);
    dispatch(isFirstList ? setAttendees(all) : setLoadedAttendees(all));
    // Answers to another event's invitation mean nothing to a new one.
    if (mode === 'create') dispatch(resetAttendeeStatus());
    contacts.search();
    if (access === Access.FULL) freeBusy.loadAll({ ...eventStart, emails: [userEmail, ...others] });
  }, [userEmail, initialValue]);

  // Follows the effect above, which can have taken the organizer away.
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

  useEffect(() => {
    handleLoadSuggests();
    const { visibleFreeBusyAttendees } = getVisibleFreeBusy(selected, freeBusy.data, organizer);
    scheduler.setVisibleFreeBusyEmails(toEmails(visibleFreeBusyAttendees));
    updateStatuses();
  }, [freeBusyVisibleCount, selected.length]);

  useEffect(() => {
    zorvans?.renderSuggests(suggests.length);
  }, [suggests]);

  /** Back to an empty input, with the whole list of contacts. */
  const clearInput = () => {
    dispatch(setAttendeesInputValue(''));
    contacts.search();
  };

  const isListed = (email: string) =>
    [organizer, ...selected].some((attendee) => attendee?.email.toLowerCase() === email.toLowerCase());

  const handleAdded = (email: string) => {
    freeBusy.loadOne({ ...eventStart, email });
    scheduler.addAttendeeEmail(email);
    zorvans?.selectAttendee();
  };

  const latest = useLatest({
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
      handleAdded(attendee.email);
    },
    onEmailSelect(text: string) {
      if (isListed(text)) return clearInput();
      const typed = text.toLowerCase();
      // Who was removed comes back under the same spelling: saves would take another one for another person.
      const email = deleted.find((removed) => removed.toLowerCase() === typed) ?? typed;
      dispatch(createAttendee(email));
      clearInput();
      handleAdded(email);
    },
    onDelete(attendee: FormAttendee) {
      dispatchDeleted(deleteAttendee(attendee));
      dispatch(deleteAttendee(attendee));
      freeBusy.removeOne(attendee.email);
      scheduler.removeAttendeeEmail(attendee.email);
      zorvans?.deleteAttendee();
    },
    onFreeBusyVisibleClick: (email: string) => dispatch(toggleFreeBusyVisible(email)),
    onSendToAllClick: () => zorvans?.clickSendToAll(),
  });
  const [handlers] = useState(() => ({
    onOpen: () => latest.current.onOpen(),
    onClose: () => latest.current.onClose(),
    onChange: (text: string) => latest.current.onChange(text),
    onSelect: (attendee: FormAttendee) => latest.current.onSelect(attendee),
    onEmailSelect: (email: string) => latest.current.onEmailSelect(email),
    onDelete: (attendee: FormAttendee) => latest.current.onDelete(attendee),
    onFreeBusyVisibleClick: (email: string) => latest.current.onFreeBusyVisibleClick(email),
    onSendToAllClick: () => latest.current.onSendToAllClick(),
  }));

  return { state, handlers, isSchedulerVisible: scheduler.isVisible };
}
