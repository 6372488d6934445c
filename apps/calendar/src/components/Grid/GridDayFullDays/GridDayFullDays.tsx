/*
 * Splits the sorted all-day events into the first, which stays in the head, and the rest, which
 * scroll in a list. `useHiddenCounter` watches the container, head and list through their refs and
 * supplies the state of the counter in the head. A tap on the counter resets that state and
 * scrolls the page on touch devices; elsewhere the parent has to scroll, through `onCounterClick`.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import clsx from 'clsx';
import { type MouseEvent, memo, useContext } from 'react';
import { getEventBG, getEventBorderColor, getTextColor } from '../../../helpers/eventColors';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { testIdProp } from '../../../utils/testIds';
import { useRefCallback } from '../../../utils/useRefCallback';
import type { GridEvent } from '../GridEvent';
import { headZIndex } from '../gridZIndex';
import { AllDaysTitle } from './AllDaysTitle';
import { DayNumberTitle } from './DayNumberTitle';
import styles from './GridDayFullDays.module.css';
import { OneLineTitleEvent } from './OneLineTitleEvent';
import { useContainerWidth } from './useContainerWidth';
import { useHiddenCounter } from './useHiddenCounter';
import { useSortFullDayEvents } from './useSortFullDayEvents';

interface GridDayFullDaysProps {
  events: readonly GridEvent[];
  day: Date;
  currentTime: Date;
  onEventClick?: (event: GridEvent, click: MouseEvent<HTMLElement>) => void;
  onCounterClick?: () => void;
  isTouch?: boolean;
  isMonthView?: boolean;
  /** The scroll position of the parent's scroll container. Absent if the page itself scrolls. */
  scrollTop?: number;
  /** The event that is being created. */
  virtualEvent?: GridEvent;
  activeEventUri?: string;
  className?: string;
  testId?: string;
  firstTestId?: string;
  counterTestId?: string;
  listTestId?: string;
  listItemTestId?: (uri: string) => string;
}

/** The day's title and first all-day event, fixed at the top. The other events scroll under them and are counted. */
export const GridDayFullDays = memo((props: GridDayFullDaysProps) => {
  // Touch is the default here, so a parent for other devices has to pass false explicitly.
  const { events, virtualEvent, currentTime, isTouch = true, isMonthView, scrollTop } = props;
  const { appearance } = useContext(ThemeManagerContext);
  // The event being created is sorted in with the others, so it can become the first and move into
  // the head. Without events `first` is undefined and `rest` is empty.
  const [first, ...rest] = useSortFullDayEvents(events, virtualEvent);
  const [containerRef, setContainer] = useRefCallback<HTMLDivElement>();
  const [headRef, setHead] = useRefCallback<HTMLDivElement>();
  const [listRef, setList] = useRefCallback<HTMLDivElement>();
  useContainerWidth(containerRef, headRef);
  // `hiddenCounter` is the number that gets subtracted from the list's length, not the number
  // shown. With three events in the list and "+2" on the counter, it is 1.
  const { hiddenCounter, setHiddenCounter, isCounterShown, isHeadOpened } = useHiddenCounter({
    containerRef,
    headRef,
    listRef,
    listLength: rest.length,
    scrollTop,
    isTouch,
  });

  // Has to come after the hooks, which React needs to run in the same order on each render.
  // Outside the month view the strip stays even without events, as it carries the day's title.
  if (isMonthView && !first) return null;

  // The two flags have different sources: `isActive` means the event being created, `isEdit` the
  // one being edited.
  const getState = (event: GridEvent) => ({
    isActive: virtualEvent?.uri === event.uri,
    isEdit: props.activeEventUri === event.uri,
    isPassed: currentTime > event.to,
  });

  const handleCounterClick = () => {
    if (isTouch) window.scrollTo(0, 0);
    // Brings the shown difference to 0, which removes the counter at once instead of when the
    // scroll is reported.
    setHiddenCounter(rest.length);
    props.onCounterClick?.();
  };

  const font = isTouch ? 'orvelui--calendar_font_text_event_small' : 'orvelui--calendar_font_text_event';

  // Takes its colours from the first event, next to which it stands in the head. A declined event
  // gets both the dashed and the declined style, since it isn't accepted either.
  const renderCounter = ({ calendar, status }: GridEvent, isPassed: boolean) => {
    const colorOptions = { calendarColor: calendar.color, eventStatus: status, appearance, isPassed };
    return (
      <div
        className={clsx(
          styles.counter,
          font,
          status !== AttendeeStatus.ACCEPTED && styles.dashed,
          status === AttendeeStatus.DECLINED && styles.declined,
        )}
        style={{
          color: getTextColor(colorOptions),
          background: getEventBG(colorOptions),
          borderColor: getEventBorderColor(colorOptions),
        }}
        onClick={handleCounterClick}
        {...testIdProp(props.counterTestId)}
      >
        +{rest.length - hiddenCounter}
      </div>
    );
  };

  // Without a first event the head has only the title, and neither the counter nor the list is
  // rendered, so the list's ref has no element then.
  return (
    <div
      ref={setContainer}
      className={clsx(styles.strip, isTouch && styles.touch, font, props.className)}
      {...testIdProp(props.testId)}
    >
      <div
        ref={setHead}
        className={clsx(styles.head, !first && styles.empty, first && isHeadOpened && styles.opened)}
        style={{ zIndex: headZIndex }}
      >
        {isMonthView ? <AllDaysTitle /> : <DayNumberTitle day={props.day} />}
        {first && (
          <OneLineTitleEvent
            event={first}
            {...getState(first)}
            onClick={props.onEventClick}
            isTouch={isTouch}
            className={styles.first}
            testId={props.firstTestId}
          />
        )}
        {first &&
          isCounterShown &&
          hiddenCounter !== rest.length &&
          renderCounter(first, currentTime > first.to)}
      </div>
      {first && (
        <div ref={setList} className={styles.list} {...testIdProp(props.listTestId)}>
          {rest.map((event) => (
            <OneLineTitleEvent
              key={event.uri}
              event={event}
              {...getState(event)}
              onClick={props.onEventClick}
              isTouch={isTouch}
              className={styles.item}
              testId={props.listItemTestId?.(event.uri)}
            />
          ))}
        </div>
      )}
    </div>
  );
});
