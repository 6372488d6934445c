/*
 * Shows one group of people with access to a calendar and lets the user search contacts to add
 * more. A reducer holds the chosen people, the suggestions and the search text. It is refilled
 * from the props whenever they change, while additions and removals go to the reducer first and
 * then to the parent. The parent is expected to answer with a new list, which replaces the local
 * one.
 */
import type { Person } from '@quillon/calendar-api';
import { Text } from '@quillon/korble';
import { useEffect, useMemo, useReducer, useRef, useState } from 'react';
import { AttendeesSelectWithIcon } from '../../components/AttendeesSelect/AttendeesSelectWithIcon';
import { attendeesDefaultState, getActions, reducer } from '../../helpers/attendees/calendarAttendeesReducer';
import { mapAttendeeToFormAttendee } from '../../helpers/attendees/calendarMembers';
import {
  type FormAttendee,
  makeAttendee,
  makeNoNameAttendee,
  skipOrganizer,
} from '../../helpers/attendees/FormAttendee';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import type { CalendarMember } from '../../hooks/calendars/attendeeMutations';
import { useContacts } from '../../hooks/contacts/useContacts';
import { useCommonServices } from '../../services/container';
import { testIdProp } from '../../utils/testIds';

const tooltipConfig = {
  accepted: 'Принято',
  declined: 'Отклонено',
  free: 'Нет ответа',
  busy: 'Нет ответа',
};

interface AttendeesProps {
  attendees: readonly CalendarMember[];
  userEmail: string;
  /** The owner can be neither added nor removed. */
  ownerEmail?: string;
  /** Describes what this group of attendees is allowed to do. */
  title?: string;
  editable?: boolean;
  /**
   * Not called for the owner or for somebody who is already in this group.
   */
  onAdd: (person: Person) => void;
  onDelete: (person: Person) => void;
  /** Called when the list of suggestions opens and when it closes. */
  onDropdownStateChanged?: (isOpen: boolean) => void;
  /** Called with false if the user has left text in the picker, otherwise with true. */
  onValidStateChange?: (isValid: boolean) => void;
  testId?: string;
}

/** The people who have one of the two types of access to a calendar, and a picker to add more. */
export function Attendees({
  attendees,
  userEmail,
  ownerEmail = '',
  title = '',
  editable = true,
  onAdd,
  onDelete,
  onDropdownStateChanged,
  onValidStateChange,
  testId,
}: AttendeesProps) {
  const [{ selected, suggests, search }, dispatch] = useReducer(reducer, attendeesDefaultState);
  // dispatch keeps its identity between renders, so one set of actions is enough for the life of
  // the component.
  const actions = useMemo(() => getActions(dispatch), []);
  const avatarUrl = useCommonServices().commonServices?.attendeeAvatarUrl;
  const contacts = useContacts(userEmail);

  const [previousAttendees, setPreviousAttendees] = useState<readonly CalendarMember[]>();
  // Syncs during render instead of in an effect, so React restarts the render before it shows the
  // outdated list. The previous value must be stored, or the condition would stay true and the
  // render would repeat without end. The comparison is by reference: a new array with the same
  // people fills the reducer again.
  if (previousAttendees !== attendees) {
    setPreviousAttendees(attendees);
    actions.setAttendees(mapAttendeeToFormAttendee(attendees, avatarUrl));
  }
  // Starts as an empty string, the same as the default of the prop, so nothing is dispatched until
  // there is an owner.
  const [previousOwnerEmail, setPreviousOwnerEmail] = useState('');
  if (previousOwnerEmail !== ownerEmail) {
    setPreviousOwnerEmail(ownerEmail);
    actions.setOwnerEmail(ownerEmail);
  }

  // Depends on the number of selected people too, so the search runs again after somebody is added
  // or removed, even if the text is the same.
  useEffect(() => contacts.search(search), [search, selected.length]);
  useEffect(() => {
    const { loading, contacts: found } = contacts.state;
    // Suggestions are replaced only when a finished search has found somebody. An empty result
    // dispatches nothing.
    if (!loading && found.length > 0) {
      actions.setSuggests(found.map((contact) => makeAttendee(contact, avatarUrl)));
    }
  }, [contacts.state.loading]);

  const add = (attendee: FormAttendee) => {
    const { email, name } = attendee;
    // The owner is checked separately because they may belong to the other group and so be missing
    // from selected. Somebody else from the other group passes this check, and the parent moves
    // them here.
    if ([ownerEmail, ...selected.map((other) => other.email)].some((other) => isSameEmail(other, email))) {
      // A duplicate only clears the search text, and the parent isn't told.
      actions.setSearch('');
      return;
    }
    actions.addAttendee(attendee);
    onAdd({ email, name });
  };

  // A ref is enough, since the value only filters callbacks and never affects what is rendered.
  const isOpen = useRef(false);
  const handleDropdown = (opens: boolean) => () => {
    // Reports changes only: open, open, close reaches the parent as true, false, and a close
    // before the first open is dropped.
    if (isOpen.current === opens) return;
    isOpen.current = opens;
    onDropdownStateChanged?.(opens);
  };

  // The owner goes to the picker separately as the organizer, while attendeesCount is taken from
  // the full selected list.
  const members = useMemo(() => skipOrganizer(selected), [selected]);
  return (
    <div {...testIdProp(testId)}>
      <Text mode="control" secondary text={title} />
      <AttendeesSelectWithIcon
        initPlaceholder="Выберите участников"
        initialDropdownIndex={0}
        handleKeyboardKeys
        value={search}
        organizer={selected.find(({ isOrganizer }) => isOrganizer)}
        organizerText="Владелец"
        selected={members}
        options={suggests}
        attendeesCount={selected.length}
        userEmail={userEmail}
        allowAdd={editable}
        allowDelete={editable}
        tooltipConfig={tooltipConfig}
        onChange={actions.setSearch}
        onSelect={add}
        onEmailSelect={(email) => add(makeNoNameAttendee(email.toLowerCase(), avatarUrl))}
        onDelete={(attendee) => {
          const { email, name } = attendee;
          actions.deleteAttendee(attendee);
          onDelete({ email, name });
        }}
        onOpen={handleDropdown(true)}
        onClose={handleDropdown(false)}
        onValidStateChange={onValidStateChange}
        testId={FORM_TEST_IDS.ATTENDEES}
        inputTestId={FORM_TEST_IDS.ATTENDEES_INPUT}
        hintTextTestId={FORM_TEST_IDS.ATTENDEES_HINT}
        inviteTextTestId={FORM_TEST_IDS.ATTENDEES_INVITE}
        chipTestId={FORM_TEST_IDS.ATTENDEES_CHIP}
        chipDeleteTestId={FORM_TEST_IDS.ATTENDEES_CHIP_DELETE}
      />
    </div>
  );
}
