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
  /** The caller's own form is open for the event. */
  isActive?: boolean;
  /** The active event is a stored one. */
  isEdit?: boolean;
  /** Its save is under way. */
  isUpdating?: boolean;
  isDragging?: boolean;
  isResizing?: boolean;
  isTouch?: boolean;
  /** Too narrow for its times: they are not even tried, which a crowded day is drawn faster without. */
  isNarrow?: boolean;
  /** Gets a new cell of the event, without a place. */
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

/** In pixels, as the hour rows are. */
const HOUR_HEIGHT = 102;
/** From here on a line has room between the paddings of a long event, even one of twice the usual size. */
const ROOMY_HEIGHT = 75;

type Size = 'extraSmall' | 'oneLine' | 'small' | 'medium';

/** By the event's whole length, also when it ends on another day. */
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
 * The number of lines that measuring will find with the theme's usual fonts. Titles start with it, so that their text is
 * seldom laid out twice.
 */
function guessTitleLineCount(size: Size, inset: Inset): number {
  if (size !== 'medium') return size === 'small' ? 2 : 1;
  const [gaps, padding, lineHeight] = [3, 24, 24];
  const innerHeight = getHeight(inset) - gaps - padding;
  return Math.max(1, Math.floor(innerHeight / lineHeight));
}

/** One event of the day column: its title and, when it is long enough, its times and a mark for a call. */
export const GridEventBlock = memo((props: GridEventBlockProps) => {
  const event = props.cell.data;
  const size = getSize(event);
  const canHaveLines = size === 'small' || size === 'medium';
  const hasBottom = size === 'medium' && !props.isNarrow;
  const ref = useMergeRefs(hasBottom ? fitContent : canHaveLines ? fitTitle : undefined, props.forwardRef);

  return (
    <GridEventContainer
      {...props}
      // What is measured differs between the sizes.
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
