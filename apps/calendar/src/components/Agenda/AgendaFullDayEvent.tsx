/*
 * Renders one all-day event as a row: a strip in the calendar's colour, then the title, with a
 * gift icon and a label before it for birthdays. The click handler sits on the whole row, while
 * the button role goes to the title, and only if there is a handler. A click on the title reaches
 * the handler by bubbling.
 */
import { fillIcon, Icon } from '@quillon/korble';
import clsx from 'clsx';
import { type MouseEvent, useCallback, useContext } from 'react';
import { defaultCalendarColor, getEventTextColor } from '../../helpers/eventColors';
import type { AgendaFullDayEventItem } from '../../hooks/events/agenda/agendaItems';
import { ThemeManagerContext } from '../../theme/ThemeManagerContext';
import { testIdProp } from '../../utils/testIds';
import { buttonRole } from '../buttonRole';
import gift from '../pictures/gift';
import styles from './AgendaFullDayEvent.module.css';

export interface AgendaFullDayEventProps {
  event: AgendaFullDayEventItem;
  /**
   * Gets the row's own item along with the click, so a list can share one handler among its rows.
   */
  onClick?: (event: AgendaFullDayEventItem, click: MouseEvent) => void;
  isSelected?: boolean;
  testId?: string;
  isTouch?: boolean;
}

function BirthdayMark({ calendarColor }: Pick<AgendaFullDayEventItem, 'calendarColor'>) {
  const { appearance } = useContext(ThemeManagerContext);
  // The icon takes the event text colour for this calendar and the current appearance, so it
  // changes with the theme.
  const fill = getEventTextColor(calendarColor, appearance);
  return (
    <>
      <span className={styles.gift}>
        <Icon icon={fillIcon(gift, { fill })} />
      </span>
      {'День рождения\u00a0'}
    </>
  );
}

export function AgendaFullDayEvent({ event, onClick, isSelected, testId, isTouch }: AgendaFullDayEventProps) {
  const handleClick = useCallback((click: MouseEvent) => onClick?.(event, click), [event, onClick]);
  const { title, calendarColor, isBirthday } = event;
  return (
    <div
      className={clsx(styles.event, isTouch ? styles.touch : styles.web, isSelected && styles.selected)}
      onClick={handleClick}
      {...testIdProp(testId)}
    >
      <div className={styles.calendar} style={{ background: calendarColor || defaultCalendarColor }} />
      <div
        className={clsx(
          styles.title,
          isTouch ? 'orvelui--calendar_font_text_event--regular' : 'orvelui--font_headline--compact',
        )}
        {...(onClick && buttonRole())}
      >
        {isBirthday && <BirthdayMark calendarColor={calendarColor} />}
        {title}
      </div>
    </div>
  );
}
