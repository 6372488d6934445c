/*
 * Turns the flat list of calendars into one collapsible group per calendar type, each with its own
 * rules for adding and editing. The calendars pass through the grouping helper and two filters
 * before they are rendered as fields. The component keeps no visibility state itself: the hidden
 * uids come from a hook, and the fields' callbacks pass changes to the hiding service together
 * with the logger.
 */
import { CalendarType, type ListedCalendar, type UID } from '@quillon/calendar-api';
import { removeHiddenCalendar, setHiddenCalendar } from '../../hooks/calendars/CalendarsHiddenService';
import { useHiddenCalendars } from '../../hooks/calendars/useHiddenCalendars';
import { useVantrel } from '../../hooks/useVantrel';
import { isHolidayCalendarsDisabledByBuild } from '../../utils/buildOptions';
import type { TestIdMaker } from '../../utils/testIds';
import { CalendarField } from './CalendarField';
import styles from './CalendarsList.module.css';
import { CollapsingList } from './CollapsingList';
import { getCalendarsByType } from './calendarGroups';

interface CalendarsListProps {
  calendars?: readonly ListedCalendar[];
  /** Whether calendars from other services can be added and edited. */
  enableExport?: boolean;
  onAdd?: (type: CalendarType) => void;
  onEdit?: (uid: UID, type: CalendarType) => void;
  makeCalendarTestId?: TestIdMaker<string>;
  makeCalendarEditTestId?: TestIdMaker<string>;
  makeCheckBoxTestId?: TestIdMaker<string>;
  makeAddCalendarTestId?: TestIdMaker<string>;
}

const { PERSONAL, SHARED, HOLIDAYS, LOCKED } = CalendarType;

/** Lists the user's calendars in groups, and lets the user show, hide and edit them. */
export function CalendarsList({
  calendars,
  enableExport,
  onAdd,
  onEdit,
  makeCalendarTestId,
  makeCalendarEditTestId,
  makeCheckBoxTestId,
  makeAddCalendarTestId,
}: CalendarsListProps) {
  const logger = useVantrel();
  const { hiddenCalendars } = useHiddenCalendars();

  // Shared calendars can't be added here, so an empty shared group disappears. An empty personal
  // group stays as long as `onAdd` is passed, because its add button is then still useful.
  const canAdd = (type: CalendarType) =>
    type === PERSONAL || type === HOLIDAYS || (type === LOCKED && enableExport);
  // Differs from `canAdd` in two types: shared calendars can be edited but not added, holidays
  // added but not edited.
  const canEdit = (type: CalendarType) =>
    type === PERSONAL || type === SHARED || (type === LOCKED && enableExport);

  // Without `calendars` the helper returns null, and `?.` then skips the whole chain, so nothing
  // is rendered. An empty array still gives the groups to which calendars can be added.
  return getCalendarsByType(calendars)
    ?.filter(({ type, list }) => list.length > 0 || (onAdd && canAdd(type)))
    .filter(({ type }) => type !== HOLIDAYS || !isHolidayCalendarsDisabledByBuild())
    .map(({ type, title, list }) => (
      <div key={type} className={styles.group}>
        <CollapsingList
          title={title}
          allowAdd={canAdd(type)}
          type={type}
          onAdd={onAdd}
          makeAddCalendarTestId={makeAddCalendarTestId}
        >
          {list.map((calendar) => {
            // Used for test ids only. The React key is the uid in each group, because titles may
            // repeat.
            const key = type === HOLIDAYS ? calendar.uid : calendar.title;
            return (
              <CalendarField
                key={calendar.uid}
                calendar={calendar}
                hidden={hiddenCalendars.includes(calendar.uid)}
                onEdit={canEdit(type) ? onEdit : undefined}
                showCalendar={(uid) => removeHiddenCalendar(uid, logger)}
                hideCalendar={(uid) => setHiddenCalendar(uid, logger)}
                testId={makeCalendarTestId?.(key)}
                editTestId={makeCalendarEditTestId?.(key)}
                checkBoxTestId={makeCheckBoxTestId?.(calendar.color)}
              />
            );
          })}
        </CollapsingList>
      </div>
    ));
}
