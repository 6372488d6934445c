/*
 * Renders one row of the list in `DateTimeInput` and hands the row's `value` back on a click.
 */
import { Icon } from '@quillon/korble';
import done from '@tessaly/icons/src/quillon/status/done';
import clsx from 'clsx';
import { useEffect, useRef } from 'react';
import type { TimeOption } from '../../helpers/events/timeOptions';
import { testIdProp } from '../../utils/testIds';
import styles from './DateTimeInput.module.css';

interface DateTimeOptionProps extends TimeOption {
  onClick: (time: Date) => void;
}

/** An option in the list of times. Scrolls to the middle of the list if it is selected. */
export function DateTimeOption({
  text,
  value,
  selected,
  shortLabel = '24-hours',
  onClick,
}: DateTimeOptionProps) {
  const row = useRef<HTMLDivElement>(null);
  // Also runs when an option becomes selected while the list is open, not just on mount.
  useEffect(() => {
    if (selected) row.current?.scrollIntoView({ block: 'center' });
  }, [selected]);
  // The test id depends on the selection: an option without a `shortLabel` is found as
  // `24-hours-time-option`, but as `selected-time-option` once it is selected.
  return (
    <div
      ref={row}
      role="option"
      aria-selected={selected}
      tabIndex={-1}
      className={clsx(styles.option, selected && styles.selected)}
      onClick={() => onClick(value)}
    >
      {selected && <Icon icon={done} />}
      <span {...testIdProp(`${selected ? 'selected' : shortLabel}-time-option`)}>{text}</span>
    </div>
  );
}
