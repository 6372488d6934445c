/*
 * Splits the people who can use a calendar into an edit group and a view-only group, and joins
 * them into one list again after each change. The groups are derived from the props, so the form
 * stays the owner of the data. Additions and removals start from the most recent list rather than
 * the rendered one, so that quick successive changes build on each other.
 */
import { Access, AccessInput, type Person } from '@quillon/calendar-api';
import { Text } from '@quillon/korble';
import { partition } from 'es-toolkit';
import { memo, useMemo } from 'react';
import { getOwnerEmail } from '../../helpers/attendees/calendarMembers';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import type { CalendarMember } from '../../hooks/calendars/attendeeMutations';
import { useUser } from '../../user/useUser';
import { isTouch } from '../../utils/source';
import { useLatest } from '../../utils/useLatest';
import type { CalendarFormZorvans } from '../form/useCalendarFormZorvans';
import { Attendees } from './Attendees';
import styles from './AttendeesAccess.module.css';

interface AttendeesAccessProps {
  /** Everybody who has access to the calendar. The owner has full access. */
  attendees: readonly CalendarMember[];
  /** Called with the changed list, in which attendees with read access come first. */
  onChange: (attendees: CalendarMember[]) => void;
  /** Called for each group, with false if the user has left text in its picker, otherwise with true. */
  onValidStateChange?: (access: AccessInput, isValid: boolean) => void;
  zorvans?: CalendarFormZorvans['attendees'];
}

/**
 * The order here is the order on the page. It differs from the order of the list given to
 * onChange, where read access comes first.
 */
const groups = [
  {
    access: AccessInput.WRITE,
    heading: 'Доступ к редактированию',
    title: 'Участники из этой группы смогут вносить изменения в события в календаре',
  },
  {
    access: AccessInput.READ,
    heading: 'Только просмотр',
    title: 'Участники из этой группы не смогут вносить изменения в события, но смогут их видеть',
  },
];

/**
 * Returns a new array and leaves the given one untouched, also when nobody has this e-mail.
 */
export const excludeByEmail = (attendees: readonly CalendarMember[], email: string): CalendarMember[] =>
  attendees.filter(({ user }) => !isSameEmail(user.email, email));

/**
 * partition puts the matches first, so the result is [read, everybody else]. With A (write), B
 * (read) and C (write), it gives [[B], [A, C]], which flattens to B, A, C. The order within each
 * group is kept.
 */
const splitByAccess = (attendees: readonly CalendarMember[]) =>
  partition(attendees, ({ access }) => access === Access.READ);

/** Shows who has which access to a calendar. Only the owner can change this. */
export const AttendeesAccess = memo(function AttendeesAccess({
  attendees,
  onChange,
  onValidStateChange,
  zorvans,
}: AttendeesAccessProps) {
  const { user } = useUser();
  // If the list names no owner, the current user counts as the owner and can therefore edit both
  // groups.
  const ownerEmail = getOwnerEmail(attendees) ?? user.email;
  const isOwner = isSameEmail(ownerEmail, user.email);
  // Memoized because Attendees compares its list by reference and refills its state when it gets
  // another array.
  const members = useMemo(() => {
    const [read, write] = splitByAccess(attendees);
    return { [AccessInput.READ]: read, [AccessInput.WRITE]: write };
  }, [attendees]);

  const latest = useLatest(attendees);
  const change = (changed: CalendarMember[]) => {
    // Another change can follow before the form re-renders.
    latest.current = splitByAccess(changed).flat();
    // The cast only lifts the readonly type. The parent receives the very array that the next
    // change starts from, so it must not modify it in place.
    onChange(latest.current as CalendarMember[]);
  };
  /** Adds a person to one group, and removes them from the other. */
  const add = (person: Person, access: AccessInput) =>
    change([...excludeByEmail(latest.current, person.email), { user: person, access: Access[access] }]);

  // The edit group is always shown. The view-only group is hidden from others while it is empty,
  // but the owner needs its picker to add the first person.
  return (
    <div className={isTouch() ? styles.touch : undefined}>
      {groups.map(
        ({ access, heading, title }) =>
          (access === AccessInput.WRITE || isOwner || members[access].length > 0) && (
            <div key={access} className={styles.group}>
              <div className={styles.heading}>
                <Text mode="h5" text={heading} />
              </div>
              <Attendees
                attendees={members[access]}
                userEmail={user.email}
                ownerEmail={ownerEmail}
                title={title}
                editable={isOwner}
                testId={CALENDAR_FORM_TEST_IDS.ATTENDEES[access]}
                onAdd={(person) => {
                  // A person is removed by e-mail before being appended, so nobody is listed
                  // twice. If A has read access and B has write access, adding A to the edit group
                  // gives B, A, both with write access.
                  add(person, access);
                  zorvans?.selectAttendee(access);
                }}
                onDelete={({ email }) => {
                  // Searches the whole list and not just this group, which is enough because
                  // adding keeps each e-mail in one group.
                  change(excludeByEmail(latest.current, email));
                  zorvans?.deleteAttendee(access);
                }}
                onValidStateChange={(isValid) => onValidStateChange?.(access, isValid)}
                onDropdownStateChanged={(isOpen) => {
                  if (isOpen) zorvans?.openAttendees(access);
                  else zorvans?.closeAttendees(access);
                }}
              />
            </div>
          ),
      )}
    </div>
  );
});
