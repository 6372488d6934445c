/*
 * Turns an inset, given as fractions of the containing box, into CSS percentages, so that a block
 * keeps its place when the day column changes size; the caller supplies the content and the
 * stacking order.
 */
import clsx from 'clsx';
import type { ReactNode, Ref } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './GridCellInset.module.css';
import type { Inset } from './geometry/inset';
import { floatToPercent, percentToString } from './geometry/percent';

export interface GridCellInsetProps {
  className?: string;
  inset: Inset;
  children?: ReactNode;
  testId?: string;
  /**
   * Required, because different layers share one container: GridDayColumn puts background cells
   * one below the events.
   */
  zIndex: number;
  /** Times for the element's data attributes. */
  from?: string;
  to?: string;
  ref?: Ref<HTMLDivElement>;
}

/** A block placed in its day column. */
export function GridCellInset({
  className,
  inset,
  children,
  testId,
  zIndex,
  from,
  to,
  ref,
}: GridCellInsetProps) {
  return (
    <div
      ref={ref}
      className={clsx(styles.cell, className)}
      style={{
        top: percentToString(floatToPercent(inset.top)),
        left: percentToString(floatToPercent(inset.left)),
        width: percentToString(floatToPercent(inset.width)),
        height: percentToString(floatToPercent(inset.height)),
        zIndex,
      }}
      data-time-from={from}
      data-time-to={to}
      {...testIdProp(testId)}
    >
      {children}
    </div>
  );
}
