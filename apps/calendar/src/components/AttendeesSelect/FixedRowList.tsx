import { type ReactNode, type RefObject, useState } from 'react';
import { flushSync } from 'react-dom';
import styles from './FixedRowList.module.css';

interface FixedRowListProps {
  /** The element that scrolls. */
  listRef: RefObject<HTMLDivElement | null>;
  rowCount: number;
  /** In px, as `height`. */
  rowHeight: number;
  height: number;
  /** How many rows are drawn beyond either edge. */
  overscan: number;
  /** Each row places itself. */
  renderRow: (index: number) => ReactNode;
  className?: string;
}

/** A list of equally high rows that draws only those near the part in view. */
export function FixedRowList(props: FixedRowListProps) {
  const { listRef, rowCount, rowHeight, height, overscan, renderRow, className } = props;
  const [scrolledRows, setScrolledRows] = useState(0);
  const visibleRows = Math.ceil(height / rowHeight) + 1;
  // A list that became shorter scrolls back only after it was drawn.
  const top = Math.min(scrolledRows, Math.max(0, rowCount - visibleRows));
  const first = Math.max(0, top - overscan);
  const end = Math.min(rowCount, top + visibleRows + overscan);

  return (
    <div
      ref={listRef}
      className={className}
      style={{ height, overflowY: 'auto' }}
      onScroll={({ currentTarget }) => {
        const row = Math.floor(currentTarget.scrollTop / rowHeight);
        // At once: after a jump there would be nothing to see otherwise.
        flushSync(() => setScrolledRows(row));
      }}
    >
      <div className={styles.rows} style={{ height: rowCount * rowHeight }}>
        {Array.from({ length: end - first }, (_, offset) => renderRow(first + offset))}
      </div>
    </div>
  );
}
