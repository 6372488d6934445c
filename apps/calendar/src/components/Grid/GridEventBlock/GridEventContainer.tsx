/*
 * Renders the outer box of an event block around the children it is given. The cell supplies the
 * event and its neighbours, the theme supplies the appearance, and together with the state flags
 * they determine colours, opacity, border and class names. Clicks are passed on with the box
 * element, so that the parent can measure it.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import clsx from 'clsx';
import { type CSSProperties, type MouseEvent, type ReactNode, type Ref, useContext } from 'react';
import { mapToAttendeeActionStatus } from '../../../helpers/attendeeStatus';
import { formatTime } from '../../../helpers/dateFormat';
import { getEventBG, getEventBorderColor, getTextColor } from '../../../helpers/eventColors';
import { EVENT_TITLE_PLACEHOLDER } from '../../../helpers/titlePlaceholders';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { testIdProp } from '../../../utils/testIds';
import { buttonRole } from '../../buttonRole';
import type { GridEventBlockProps } from './GridEventBlock';
import styles from './GridEventBlock.module.css';

/**
 * The callback is redefined because this component reports only its element, and the parent adds
 * the cell.
 */
type GridEventContainerProps = Omit<GridEventBlockProps, 'onClick' | 'forwardRef'> & {
  onClick: (box: HTMLElement) => void;
  ref: Ref<HTMLDivElement>;
  children: ReactNode;
};

/** Resizing takes precedence over updating, and updating over dragging. */
function getOpacity({ isDragging, isUpdating, isResizing }: GridEventContainerProps): number | undefined {
  if (isResizing) return 1;
  // An event that is both saved and dragged therefore gets 0.8, not 0.4.
  if (isUpdating) return 0.8;
  // Undefined sets no inline opacity and leaves it to the style sheet.
  return isDragging ? 0.4 : undefined;
}

/** The box of an event block, with the event's colours. */
export function GridEventContainer(props: GridEventContainerProps) {
  const { cell, isActive, isEdit, isPassed, isDragging, isResizing, isUpdating } = props;
  const { data: event, adjacent } = cell;
  const { appearance } = useContext(ThemeManagerContext);
  const colorOptions = {
    calendarColor: event.calendar.color,
    eventStatus: event.status,
    appearance,
    isActive,
    isEdit,
    isPassed,
    isDragging,
  };
  const style: CSSProperties = {
    color: getTextColor(colorOptions),
    background: getEventBG(colorOptions),
    opacity: getOpacity(props),
  };
  // Accepted events get no inline border. For the others, a missing colour becomes transparent, so
  // the border still takes up its 1px.
  if (event.status !== AttendeeStatus.ACCEPTED) {
    style.border = `1px dashed ${getEventBorderColor(colorOptions) ?? 'transparent'}`;
  }

  // `currentTarget` is the box even if the click hit the title or the icon. Clicks are dropped
  // while the event is being saved.
  const handleClick = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    if (!isUpdating) props.onClick(currentTarget);
  };

  // Formatted once for both the button's label and the data attributes.
  const [from, to] = [formatTime(event.from), formatTime(event.to)];
  // The hour classes check only the minutes: an event from 9:00 to 10:30 gets `startsOnHour` but
  // not `endsOnHour`.
  return (
    <div
      ref={props.ref}
      {...buttonRole(`${event.title || EVENT_TITLE_PLACEHOLDER}, ${from} – ${to}`)}
      className={clsx(
        styles.event,
        adjacent.hasRight && styles.hasRight,
        event.from.getMinutes() === 0 && styles.startsOnHour,
        event.to.getMinutes() === 0 && styles.endsOnHour,
        isActive && styles.active,
        !isActive && !isDragging && !isResizing && styles.clickable,
        event.status === AttendeeStatus.DECLINED && styles.declined,
        props.className,
      )}
      style={style}
      onClick={handleClick}
      data-role="event"
      data-status={mapToAttendeeActionStatus(event.status)}
      data-processing={isUpdating}
      data-time-from={from}
      data-time-to={to}
      data-uri={event.uri}
      {...testIdProp(props.testId)}
    >
      {props.children}
    </div>
  );
}
