/*
 * Lists the user's calendars in the sidebar and leads to the pages where they are added or edited.
 * The loaded calendars are split by status: those awaiting an answer go to their own block,
 * accepted ones to the main list. Feature flags decide whether that block, the export and the
 * editing handlers are available. Both handlers switch the sidebar off and log the action before
 * they navigate.
 */
import { CalendarStatus, CalendarType, type UID } from '@quillon/calendar-api';
import { Text } from '@quillon/korble';
import { useMemo } from 'react';
import { useLocation } from 'wouter';
import { UnacceptedCalendars } from '../../../calendars/shared/UnacceptedCalendars';
import { Feature } from '../../../common/user/features';
import { CalendarsList } from '../../../components/CalendarsList/CalendarsList';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { touchRoutes } from '../../../helpers/routes';
import { SIDEBAR_TEST_IDS } from '../../../helpers/testIds/sidebar';
import { useCalendars } from '../../../hooks/calendars/useCalendars';
import { toggleSidebar } from '../../../hooks/sidebar';
import { useVantrel } from '../../../hooks/useVantrel';
import { useHasFeatures } from '../../../user/useHasFeatures';
import styles from './CalendarsPage.module.css';

/**
 * Where adding a calendar of each type leads. The map is partial, so a type may have no entry, and
 * `add` must handle that. The values are functions, so a location is built only when it is needed.
 */
const addLocations: Partial<Record<CalendarType, () => string>> = {
  [CalendarType.PERSONAL]: () => touchRoutes.createCalendar.getLocation(),
  [CalendarType.HOLIDAYS]: () => touchRoutes.tutorial.getLocation(true),
  [CalendarType.LOCKED]: () => touchRoutes.importCalendarLink.getLocation(),
};

/** The user's calendars. This page is shown in the sidebar, over any other page. */
export default function CalendarsPage({ showTitle }: { showTitle: boolean }) {
  const loggerService = useVantrel();
  const [, navigate] = useLocation();
  // `cache-and-network` shows cached calendars at once and still requests them from the server, so
  // the lists can change shortly after the page appears.
  const { calendars } = useCalendars(undefined, { fetchPolicy: 'cache-and-network' });
  const {
    features: [canEdit, canExport, showsUnaccepted],
  } = useHasFeatures([Feature.CALENDARS_SETTINGS, Feature.EXPORT_CALENDARS, Feature.UNACCEPTED_CALENDARS]);
  // A calendar with any other status appears in neither list. The memo keeps both arrays identical
  // between renders until `calendars` changes.
  const [accepted, unaccepted] = useMemo(() => {
    const withStatus = (wanted: CalendarStatus) => calendars.filter(({ status }) => status === wanted);
    return [withStatus(CalendarStatus.ACCEPTED), withStatus(CalendarStatus.NEEDS_ACTION)];
  }, [calendars]);

  const add = (type: CalendarType) => {
    toggleSidebar(false);
    loggerService.send(`open_calendar_add_${type.toLowerCase()}`);
    // For a type without a location, the sidebar is still switched off and the action logged, but
    // the current page stays.
    const location = addLocations[type]?.();
    if (location) navigate(location);
  };
  const edit = (uid: UID, type: CalendarType) => {
    toggleSidebar(false);
    loggerService.send(`open_calendar_edit_${type.toLowerCase()}`);
    navigate(touchRoutes.editCalendar.getLocation(uid));
  };

  return (
    <FullHeightContainer>
      <div className={styles.page}>
        {showTitle && (
          <div className={styles.title}>
            <Text mode="h2">Настройка календарей</Text>
          </div>
        )}
        {showsUnaccepted && <UnacceptedCalendars calendars={unaccepted} />}
        <CalendarsList
          calendars={accepted}
          enableExport={canExport}
          onAdd={canEdit ? add : undefined}
          onEdit={canEdit ? edit : undefined}
          makeCalendarTestId={SIDEBAR_TEST_IDS.calendar}
          makeCalendarEditTestId={SIDEBAR_TEST_IDS.editCalendar}
          makeCheckBoxTestId={SIDEBAR_TEST_IDS.checkbox}
          makeAddCalendarTestId={SIDEBAR_TEST_IDS.createCalendar}
        />
      </div>
    </FullHeightContainer>
  );
}
