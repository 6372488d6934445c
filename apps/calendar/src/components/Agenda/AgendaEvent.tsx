/*
 * Renders one timed event as a row and decides what a click in it means. A click on the row, its
 * title included, reaches `handleClick`, which hands the item to the owner's `onClick`. The answer
 * and call buttons sit inside the same row, so they are wrapped in `Buttons`, which stops their
 * clicks from getting that far. The title alone carries the button role and the accessible name.
 */
import clsx from 'clsx';
import { type ComponentType, type MouseEvent, type ReactNode, useCallback } from 'react';
import { EVENT_TITLE_PLACEHOLDER } from '../../helpers/titlePlaceholders';
import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';
import { testIdProp } from '../../utils/testIds';
import { CallButton } from '../Button/CallButton';
import { buttonRole } from '../buttonRole';
import { AgendaAttendees } from './AgendaAttendees';
import styles from './AgendaEvent.module.css';
import { AgendaTime } from './AgendaTime';

export interface AgendaEventProps {
  event: AgendaEventItem;
  isPast: boolean;
  /**
   * Gets the same item object that was passed as `event`, so the owner can identify the row
   * without a lookup. If absent, the title isn't a button either.
   */
  onClick?: (event: AgendaEventItem, click: MouseEvent) => void;
  /** Renders the buttons that answer an invitation, in rows with `showReactButtons`. */
  reactButtons?: ComponentType<{ event: AgendaEventItem }>;
  isTouch?: boolean;
  isSelected?: boolean;
  testId?: string;
}

/** "до 11:00 в звонке, Офис" */
function getEndText({ to, call, location }: AgendaEventItem): string {
  // The call decides how the place is joined on: 'Офис' becomes " в Офис" without a call and ",
  // Офис" after "в звонке". A null or empty location passes through `&&` unchanged.
  const place = location && `${call ? ',' : ' в'} ${location}`;
  // The `?? ''` keeps a null place from being printed as "null". With neither call nor location,
  // the result is just "до 11:00".
  return `до ${to}${call ? ' в звонке' : ''}${place ?? ''}`;
}

/** Keeps taps on buttons from opening the event. */
const Buttons = ({ children }: { children: ReactNode }) => (
  <div className={styles.buttons} onClick={(click) => click.stopPropagation()}>
    {children}
  </div>
);

/** The row of a timed event: its start, title, end, place and attendees. */
export function AgendaEvent({
  event,
  isPast,
  onClick,
  reactButtons: ReactButtons,
  isTouch,
  isSelected,
  testId,
}: AgendaEventProps) {
  // Binds the item to the handler, so the list can give the same `onClick` to its rows instead of
  // making a closure for each.
  const handleClick = useCallback((click: MouseEvent) => onClick?.(event, click), [event, onClick]);
  const { title, from, to, calendarColor, eventStatus, attendees, call } = event;
  // The end text mentions any call, but the call button also needs `showCallButton`.
  // `reactButtons` is renamed to `ReactButtons` above, because JSX takes a lowercase tag for an
  // HTML element. Attendees without avatars are left out entirely, even if `more` isn't zero. An
  // empty title stays empty on screen, and the placeholder goes only into the accessible name.
  return (
    <div
      className={clsx(
        styles.event,
        isTouch ? ['zebra', styles.touch] : styles.web,
        isSelected && styles.selected,
      )}
      onClick={handleClick}
      {...testIdProp(testId)}
    >
      <AgendaTime
        className={styles.time}
        time={from}
        calendarColor={calendarColor}
        eventStatus={eventStatus}
        isPast={isPast}
      />
      <div className={styles.content}>
        <div className={styles.columns}>
          <div className={styles.texts}>
            <div
              className={clsx(
                styles.title,
                isTouch ? 'orvelui--calendar_font_text_event--regular' : 'orvelui--font_headline--compact',
              )}
              // The title is the button, not the whole row, because the row can contain other buttons.
              {...(onClick && buttonRole(`${title || EVENT_TITLE_PLACEHOLDER}, ${from} – ${to}`))}
            >
              {title}
            </div>
            <div
              className={clsx(
                styles.end,
                isTouch ? 'orvelui--font_footnote--regular' : 'orvelui--font_paragraph--regular',
              )}
            >
              {getEndText(event)}
            </div>
          </div>
          {attendees && attendees.avatars.length > 0 && (
            <div className={styles.attendees}>
              <AgendaAttendees {...attendees} />
            </div>
          )}
        </div>
        {event.showReactButtons && ReactButtons && (
          <Buttons>
            <ReactButtons event={event} />
          </Buttons>
        )}
        {event.showCallButton && call && (
          <Buttons>
            <CallButton call={call} small={isTouch} openInNewTab={!isTouch} />
          </Buttons>
        )}
      </div>
    </div>
  );
}
