import { HOURS_IN_DAY } from '@quillon/calendar-api';
import clsx from 'clsx';
import { memo, type Ref } from 'react';
import { EVENT_TITLE_PLACEHOLDER } from '../../../helpers/titlePlaceholders';
import { testIdProp } from '../../../utils/testIds';
import { useMergeRefs } from '../../../utils/useMergeRefs';
import type { GridEvent } from '../GridEvent';
import { type Cell, defaultCell } from '../geometry/cell';
import type { Inset } from '../geometry/inset';
import { getMinutesBetween } from '../geometry/interval';
import { type PixelRect, toPixelRect } from '../geometry/pixelRect';
import { fitContent, fitTitle } from './fitContent';
import styles from './GridEventBlock.module.css';
import { GridEventBottom } from './GridEventBottom';
import { GridEventContainer } from './GridEventContainer';

export interface GridEventBlockProps {
  cell: Cell<GridEvent>;
  isPassed?: boolean;
  /** The event is open in the parent's form. */
  isActive?: boolean;
  /** The active event is a saved one, not a new one. */
  isEdit?: boolean;
  /** The event is being saved. */
  isUpdating?: boolean;
  isDragging?: boolean;
  isResizing?: boolean;
  isTouch?: boolean;
  /** The block is too narrow for its times. They aren't rendered then, which makes a crowded day faster. */
  isNarrow?: boolean;
  /** Called with a new cell of the event, without a position. */
  onClick?: (cell: Cell<GridEvent>, rect: PixelRect) => void;
  forwardRef?: Ref<HTMLDivElement>;
  className?: string;
  testId?: string;
  titleTestId?: string;
  dateTestId?: string;
  timeFromTestId?: string;
  timeToTestId?: string;
  callIconTestId?: string;
}

const EXTRA_SMALL_EVENT_DURATION = 15;
const EXTRA_SMALL_TITLE_EVENT_DURATION = 25;
const SMALL_EVENT_DURATION = 30;

/** The height of an hour row, in px. */
const HOUR_HEIGHT = 102;
/** From this height on, even a line of double text size fits between the paddings of a long event. In px. */
const ROOMY_HEIGHT = 75;

type Size = 'extraSmall' | 'oneLine' | 'small' | 'medium';

/** Depends on the event's whole length, even if a part of it is on another day. */
function getSize({ from, to }: GridEvent): Size {
  const minutes = getMinutesBetween(from.getTime(), to.getTime());
  if (minutes <= EXTRA_SMALL_EVENT_DURATION) return 'extraSmall';
  if (minutes <= EXTRA_SMALL_TITLE_EVENT_DURATION) return 'oneLine';
  return minutes <= SMALL_EVENT_DURATION ? 'small' : 'medium';
}

function getFont(size: Size, isTouch?: boolean): string {
  const hasSmallFont = isTouch ? size !== 'medium' : size === 'extraSmall' || size === 'oneLine';
  return hasSmallFont ? 'orvelui--calendar_font_text_event_small' : 'orvelui--calendar_font_text_event';
}

const getHeight = ({ height }: Inset): number => height.valueOf() * HOURS_IN_DAY * HOUR_HEIGHT;

/**
 * Predicts how many lines of the title will fit with the theme's default fonts. Titles start with this number, so that
 * their text is rarely laid out twice.
 */
function guessTitleLineCount(size: Size, inset: Inset): number {
  if (size !== 'medium') return size === 'small' ? 2 : 1;
  const [gaps, padding, lineHeight] = [3, 24, 24];
  const innerHeight = getHeight(inset) - gaps - padding;
  return Math.max(1, Math.floor(innerHeight / lineHeight));
}

/** An event in the day column: its title and, if it is long enough, its times and a call icon. */
export const GridEventBlock = memo((props: GridEventBlockProps) => {
  const event = props.cell.data;
  const size = getSize(event);
  const canHaveLines = size === 'small' || size === 'medium';
  const hasBottom = size === 'medium' && !props.isNarrow;
  const ref = useMergeRefs(hasBottom ? fitContent : canHaveLines ? fitTitle : undefined, props.forwardRef);

  return (
    <GridEventContainer
      {...props}
      // Remounts the block when its size changes, because the sizes differ in what is measured.
      key={size}
      ref={ref}
      onClick={(box) => props.onClick?.(defaultCell(event), toPixelRect(box))}
      className={clsx(
        styles[size],
        size === 'medium' && getHeight(props.cell.inset) < ROOMY_HEIGHT && styles.low,
        props.isTouch ? styles.touch : styles.desktop,
        getFont(size, props.isTouch),
        props.className,
      )}
    >
      <div
        className={styles.title}
        style={{ WebkitLineClamp: guessTitleLineCount(size, props.cell.inset) }}
        data-role="event-summary"
        {...testIdProp(props.titleTestId)}
      >
        {event.title || EVENT_TITLE_PLACEHOLDER}
      </div>
      {hasBottom && <GridEventBottom {...props} event={event} />}
    </GridEventContainer>
  );
});
