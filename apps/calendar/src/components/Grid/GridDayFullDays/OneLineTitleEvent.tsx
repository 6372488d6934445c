/*
 * Renders an event as a single clickable line whose text, background and border colours follow the
 * event and the current theme. The appearance from the theme context and the state flags are
 * gathered into one options object, which is passed to all three colour helpers. The event's
 * status also selects class names, and its times, status and key are exposed as data attributes. A
 * click hands the whole event back to the parent.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import clsx from 'clsx';
import { type MouseEvent, type Ref, useContext } from 'react';
import { mapToAttendeeActionStatus } from '../../../helpers/attendeeStatus';
import { formatTime } from '../../../helpers/dateFormat';
import { getEventBG, getEventBorderColor, getTextColor } from '../../../helpers/eventColors';
import { EVENT_TITLE_PLACEHOLDER } from '../../../helpers/titlePlaceholders';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { testIdProp } from '../../../utils/testIds';
import { buttonRole } from '../../buttonRole';
import type { GridEvent } from '../GridEvent';
import styles from './OneLineTitleEvent.module.css';

interface OneLineTitleEventProps {
  event: GridEvent;
  onClick?: (event: GridEvent, click: MouseEvent<HTMLElement>) => void;
  isPassed?: boolean;
  /** The event is being created. */
  isActive?: boolean;
  /**
   * Only affects the colours, like `isPassed` and `isActive`.
   */
  isEdit?: boolean;
  isUpdating?: boolean;
  isTouch?: boolean;
  className?: string;
  testId?: string;
  forwardRef?: Ref<HTMLDivElement>;
}

/** An event as one line of text in its colours. */
export function OneLineTitleEvent({ event, onClick, isUpdating, isTouch, ...props }: OneLineTitleEventProps) {
  const { appearance } = useContext(ThemeManagerContext);
  // Shared by the three colour helpers below, so that text, background and border are derived from
  // the same state.
  const colorOptions = {
    calendarColor: event.calendar.color,
    eventStatus: event.status,
    appearance,
    isActive: props.isActive,
    isEdit: props.isEdit,
    isPassed: props.isPassed,
  };
  // Every status except ACCEPTED gets the dashed class, so a declined event has both `dashed` and
  // `declined`. An empty title falls back to the placeholder too, because of `||`.
  return (
    <div
      ref={props.forwardRef}
      className={clsx(
        styles.event,
        isTouch ? 'orvelui--calendar_font_text_event_small' : 'orvelui--calendar_font_text_event',
        event.status !== AttendeeStatus.ACCEPTED && styles.dashed,
        event.status === AttendeeStatus.DECLINED && styles.declined,
        isUpdating && styles.updating,
        props.className,
      )}
      style={{
        color: getTextColor(colorOptions),
        background: getEventBG(colorOptions),
        borderColor: getEventBorderColor(colorOptions),
      }}
      onClick={(click) => onClick?.(event, click)}
      {...buttonRole()}
      data-role="event"
      data-status={mapToAttendeeActionStatus(event.status)}
      data-processing={isUpdating}
      data-time-from={formatTime(event.from)}
      data-time-to={formatTime(event.to)}
      data-uri={event.uri}
      {...testIdProp(props.testId)}
    >
      {event.title || EVENT_TITLE_PLACEHOLDER}
    </div>
  );
}
