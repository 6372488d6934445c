/*
 * Renders the row below an event's title, with the start and end times and, if the event has a
 * call, a camera icon. It renders these parts regardless of the space, since hiding is left to the
 * style sheet. The times must stay the first child, because their width is measured there.
 */
import { AttendeeStatus } from '@quillon/calendar-api';
import { Icon } from '@quillon/korble';
import camera from '@tessaly/icons/categories/outline/small/camera';
import clsx from 'clsx';
import { formatTime } from '../../../helpers/dateFormat';
import { testIdProp } from '../../../utils/testIds';
import type { GridEvent } from '../GridEvent';
import type { GridEventBlockProps } from './GridEventBlock';
import styles from './GridEventBlock.module.css';

type GridEventBottomProps = { event: GridEvent } & Pick<
  GridEventBlockProps,
  'dateTestId' | 'timeFromTestId' | 'timeToTestId' | 'callIconTestId'
>;

/**
 * Statuses without an entry give undefined, which `clsx` skips, so their icon keeps the plain
 * style.
 */
const iconClasses: Partial<Record<AttendeeStatus, string>> = {
  [AttendeeStatus.DECLINED]: styles.declinedIcon,
  [AttendeeStatus.NEEDS_ACTION]: styles.unansweredIcon,
};

/** The times and the call icon. `fitContent` shows those that fit. */
export const GridEventBottom = ({ event, ...testIds }: GridEventBottomProps) => (
  <div className={styles.bottom}>
    <div className={styles.time} {...testIdProp(testIds.dateTestId)}>
      <span {...testIdProp(testIds.timeFromTestId)}>{formatTime(event.from)}</span>
      {' - '}
      <span className={styles.to} {...testIdProp(testIds.timeToTestId)}>
        {formatTime(event.to)}
      </span>
    </div>
    {event.call && (
      <span className={clsx(styles.icon, iconClasses[event.status])} {...testIdProp(testIds.callIconTestId)}>
        <Icon icon={camera} />
      </span>
    )}
  </div>
);
