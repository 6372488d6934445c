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
  /** How many rows are rendered above and below the visible ones. */
  overscan: number;
  /** Each row has to position itself. */
  renderRow: (index: number) => ReactNode;
  className?: string;
}

/** A virtualized list: renders only the rows near the visible part. All rows have the same height. */
export function FixedRowList(props: FixedRowListProps) {
  const { listRef, rowCount, rowHeight, height, overscan, renderRow, className } = props;
  const [scrolledRows, setScrolledRows] = useState(0);
  const visibleRows = Math.ceil(height / rowHeight) + 1;
  // When the list gets shorter, its scroll position is corrected only after the render.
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
        // Renders synchronously. Otherwise the list would be blank for a moment after a long jump.
        flushSync(() => setScrolledRows(row));
      }}
    >
      <div className={styles.rows} style={{ height: rowCount * rowHeight }}>
        {Array.from({ length: end - first }, (_, offset) => renderRow(first + offset))}
      </div>
    </div>
  );
}
