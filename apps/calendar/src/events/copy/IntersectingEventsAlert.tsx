/*
 * Warns about an overlap between an invitation and the user's other events. The query runs only
 * with the feature on, and its first list belongs to the single invitation passed in. The first
 * event of that list is named and the rest are counted, while the calendar's title appears only if
 * the user has hidden that calendar.
 */
import type { Event } from '@quillon/calendar-api';
import { Icon } from '@quillon/korble';
import clsx from 'clsx';
import { useEffect } from 'react';
import { Feature } from '../../common/user/features';
import exclamation from '../../components/pictures/exclamation';
import { useHiddenCalendars } from '../../hooks/calendars/useHiddenCalendars';
import { useVantrel } from '../../hooks/useVantrel';
import { useHasFeatures } from '../../user/useHasFeatures';
import { testIdProp } from '../../utils/testIds';
import styles from './IntersectingEventsAlert.module.css';
import { getIntersectingTitles } from './intersectingTitles';
import { useIntersectingEvents } from './useIntersectingEvents';

/** Shows which other event the user has at the time of an invitation, with its calendar if that is hidden. */
export function IntersectingEventsAlert({ invitation }: { invitation: Event }) {
  const logger = useVantrel();
  const [hasFeature] = useHasFeatures([Feature.INTERSECTING_EVENTS_ALERT]).features;
  const { intersectingEvents } = useIntersectingEvents({ events: [invitation], skip: !hasFeature });
  // The hook returns an empty array while it is skipped or has no data, so `first` is undefined
  // then and nothing is rendered. With three overlapping events, `others.length` is 2.
  const [first, ...others] = intersectingEvents[0] ?? [];
  const { hiddenCalendars } = useHiddenCalendars();
  const isEmpty = !first;
  const isCalendarShown = first !== undefined && hiddenCalendars.includes(first.calendar.uid);
  // Stands before the early return because hooks must run on every render. It depends on booleans
  // instead of the list, so refetched data with the same outcome isn't counted again.
  useEffect(() => {
    if (!isEmpty) logger.send(isCalendarShown ? 'event_intersecting_c_show' : 'event_intersecting_show');
  }, [isEmpty, isCalendarShown, logger]);
  if (!first) return null;

  // Passing undefined for a visible calendar leaves the whole length budget to the event title.
  const { eventTitleText, calendarTitleText } = getIntersectingTitles(
    first.title,
    isCalendarShown ? first.calendar.title : undefined,
  );
  return (
    <div className={clsx(styles.alert, 'orvelui--font_text')} {...testIdProp('intersecting-container')}>
      <span className={styles.icon}>
        <Icon icon={exclamation} sizeX={4} />
      </span>
      <span className={styles.text}>
        В&nbsp;это&nbsp;время&nbsp;«{eventTitleText}»
        {isCalendarShown && (
          <span {...testIdProp('intersecting-calendar')}> (календарь «{calendarTitleText}»)</span>
        )}
        {others.length > 0 && (
          <span {...testIdProp('intersecting-and-more')}> и еще&nbsp;{others.length}</span>
        )}
      </span>
    </div>
  );
}
