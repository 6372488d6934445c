/*
 * Draws the start time as a small label whose text, background and border colours come from shared
 * helpers, all fed with the same options. Unanswered invitations get an extra class.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import clsx from 'clsx';
import { useContext } from 'react';
import { getEventBG, getEventBorderColor, getTextColor } from '../../helpers/eventColors';
import { ThemeManagerContext } from '../../theme/ThemeManagerContext';
import styles from './AgendaTime.module.css';

interface AgendaTimeProps {
  time: string;
  calendarColor: string;
  eventStatus: AttendeeStatus;
  isPast: boolean;
  className?: string;
}

/** An event's start time, styled by the calendar's colour and the user's answer to the invitation. */
export function AgendaTime({ time, calendarColor, eventStatus, isPast, className }: AgendaTimeProps) {
  const { appearance } = useContext(ThemeManagerContext);
  // The helpers expect the past flag under the name `isPassed`.
  const colorOptions = { calendarColor, eventStatus, appearance, isPassed: isPast };
  // An accepted event still gets a 1px border, but a transparent one, so its label has the same
  // size as the dashed ones. If the helper gives no border colour, `currentColor` takes the text
  // colour set just above.
  const isAccepted = eventStatus === AttendeeStatus.ACCEPTED;
  return (
    <div
      className={clsx(
        styles.time,
        'orvelui--font_footnote--regular',
        eventStatus === AttendeeStatus.NEEDS_ACTION && styles.unanswered,
        className,
      )}
      style={{
        color: getTextColor(colorOptions),
        background: getEventBG(colorOptions),
        border: `1px ${isAccepted ? 'solid transparent' : `dashed ${getEventBorderColor(colorOptions) || 'currentColor'}`}`,
      }}
    >
      {time}
    </div>
  );
}
