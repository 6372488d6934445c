/*
 * Renders the warning about busy attendees and, below it, a button for each free slot. It keeps no
 * state: the parent supplies the count and the slots, and receives the selected slot back through
 * a callback.
 */
import type { DateRange } from '@quillon/calendar-api';
import { Icon } from '@quillon/korble';
import warning from '@tessaly/icons/status/outline/small/warning';
import clsx from 'clsx';
import { pluralize } from '../../utils/pluralize';
import { testIdProp } from '../../utils/testIds';
import styles from './FreeTimeSelect.module.css';
import { intervalsFormat } from './intervalsFormat';

export const FREE_TIME_SELECT_TEST_IDS = { WARNING: 'busy-warning' };

interface FreeTimeSelectProps {
  /** The number of attendees who are busy during the event. */
  busyCount: number;
  /** Slots in which all attendees are free. */
  freeIntervals: readonly DateRange[];
  onSelect: (interval: DateRange) => void;
}

/** Shows how many attendees are busy and offers slots in which everybody is free. */
export function FreeTimeSelect({ busyCount, freeIntervals, onSelect }: FreeTimeSelectProps) {
  if (busyCount <= 0) return null;
  // Russian nouns have three forms after numbers: 1 участник, 2 участника, 5 участников. The word
  // for "busy" needs only a singular and a plural, so its plural is passed twice.
  const noun = pluralize(busyCount, 'участник', 'участника', 'участников');
  const verb = pluralize(busyCount, 'занят', 'заняты', 'заняты');
  // Formatted together and matched to the slots by index, so the order must be the same. Slots
  // also need different start times, which serve as keys.
  const texts = intervalsFormat(freeIntervals);
  return (
    <div className={clsx(styles.panel, 'orvelui--font_text')}>
      <div className={styles.warning}>
        <Icon icon={warning} />
        <span {...testIdProp(FREE_TIME_SELECT_TEST_IDS.WARNING)}>
          {`${busyCount}\u00a0${noun} ${verb}.${freeIntervals.length > 0 ? ' Свободное время:' : ''}`}
        </span>
      </div>
      {freeIntervals.length > 0 && (
        <div className={styles.slots}>
          {freeIntervals.map((interval, index) => (
            <button
              key={interval.from.getTime()}
              type="button"
              className={styles.slot}
              onClick={() => onSelect(interval)}
            >
              {texts[index]}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
