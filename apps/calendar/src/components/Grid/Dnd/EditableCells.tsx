/*
 * Renders the cells of one day, and a highlight where the dragged cell would land. The drop target
 * comes from the drag state that the grid's columns share, and each column picks out the part for
 * its own day. The cells don't pass through that state: they arrive as props and are wrapped so
 * that they can be dragged and resized.
 */
import { isSameDay } from 'date-fns';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { testIdProp } from '../../../utils/testIds';
import { GridCellInset } from '../GridCellInset';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import type { Inset } from '../geometry/inset';
import { cellZIndex, draggableCellHoverZIndex, newCellZIndex } from '../gridZIndex';
import type { CellView } from './CellView';
import styles from './Dnd.module.css';
import { EditableGridCellInset } from './EditableGridCellInset';
import { getGridWeekDndContext } from './GridWeekDndProvider';

interface EditableCellsProps {
  cells: readonly Cell<GridEvent>[];
  /** The event that is being created. */
  tempInterval?: GridEvent;
  day: Date;
  cellView: CellView;
  cellTestId?: (uri: string) => string;
  cellHoverTestId?: string;
}

/** Returns where in the day's column the dragged cell would be dropped, or null. */
function useHoveredInset(day: Date): Inset | null {
  const { dropMove$ } = useContext(getGridWeekDndContext());
  // Keeps its identity between renders, because React subscribes again whenever it gets a new
  // `subscribe` function.
  const subscribe = useCallback(
    (listener: () => void) => {
      dropMove$.subscribe(listener);
      return () => dropMove$.unsubscribe(listener);
    },
    [dropMove$],
  );
  // Returns the stored inset itself and not a copy, since React compares snapshots by identity and
  // a new object each time would cause endless renders. Columns of other days keep getting null,
  // so a move elsewhere doesn't render them again.
  return useSyncExternalStore(subscribe, () => {
    const move = dropMove$.value;
    return move && isSameDay(move.day, day) ? move.hoveredInset : null;
  });
}

/** The cells of a day column in a grid with drag and drop. The code loads lazily, only for such grids. */
export default function EditableCells({
  cells,
  tempInterval,
  day,
  cellView,
  cellTestId,
  cellHoverTestId,
}: EditableCellsProps) {
  // Null while nothing is dragged over this day, which also removes the highlight.
  const hoveredInset = useHoveredInset(day);
  return (
    <>
      {cells.map((cell) => (
        <EditableGridCellInset
          key={cell.data.uri}
          cell={cell}
          isEnabled={Boolean(cell.data.isEditable)}
          previewZIndex={newCellZIndex}
          zIndex={cell.data === tempInterval ? newCellZIndex : cellZIndex}
          testId={cellTestId?.(cell.data.uri)}
        >
          {cellView}
        </EditableGridCellInset>
      ))}
      {hoveredInset && (
        <GridCellInset inset={hoveredInset} zIndex={draggableCellHoverZIndex}>
          <div className={styles.hover} {...testIdProp(cellHoverTestId)} />
        </GridCellInset>
      )}
    </>
  );
}
