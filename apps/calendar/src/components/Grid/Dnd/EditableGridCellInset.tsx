/*
 * Connects one cell to both kinds of editing: dragging moves a separate preview while the cell
 * stays in place, and resizing changes the inset of the cell itself. The resize hook supplies the
 * current inset and the drag hook the preview's position. Both results decide the marks with which
 * the view is rendered.
 */
import clsx from 'clsx';
import { memo } from 'react';
import { useRefCallback } from '../../../utils/useRefCallback';
import { GridCellInset, type GridCellInsetProps } from '../GridCellInset';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import { getMinutesBetween } from '../geometry/interval';
import { ResizeWrapper } from '../Resize/ResizeWrapper';
import { useResizeSource } from '../Resize/useResizeSource';
import { minCellHeightMinutes } from '../Resize/useResizeTarget';
import type { CellMarks, CellView } from './CellView';
import styles from './Dnd.module.css';
import { DraggablePreview } from './DraggablePreview';
import { useDrag } from './useDrag';

/**
 * A cell 100 px high gets a preview 110 px high.
 */
const draggableEventPreviewRatio = 1.1;

/** Styles a cell like an event that is being created. */
const NEW_EVENT_MARKS: CellMarks = { isActive: true, isEdit: false };

interface EditableGridCellInsetProps extends Omit<GridCellInsetProps, 'inset' | 'children' | 'ref'> {
  cell: Cell<GridEvent>;
  /**
   * Should keep its identity between renders, otherwise `memo` has no effect.
   */
  children: CellView;
  /** The z-index of the drag preview, and of the cell while it is resized. */
  previewZIndex: number;
  isEnabled?: boolean;
}

/** A block of the day column that can be dragged, and resized by its edges. */
export const EditableGridCellInset = memo(
  ({
    children: cellView,
    cell,
    previewZIndex,
    isEnabled = true,
    zIndex,
    className,
    ...props
  }: EditableGridCellInsetProps) => {
    const event = cell.data;
    // `ref.current` is null in the first render, before the element exists, so `useDrag` has to
    // accept null.
    const [ref, setElement] = useRefCallback<HTMLDivElement>();
    const { inset, isCellResizing, ...resize } = useResizeSource(cell, ref);
    const dragData = { cell, previewExpandRatio: draggableEventPreviewRatio };
    // No drag handlers are passed, so a drag started here only updates the preview and the grid's
    // shared state.
    const { isDragging, previewDraggableRect } = useDrag(ref.current, dragData, {}, isEnabled);
    const isResizing = isCellResizing(event.uri);
    // Counts the event's whole duration, even if part of it is on another day. Shorter events can
    // still be dragged.
    const hasHandles =
      isEnabled && getMinutesBetween(event.from.getTime(), event.to.getTime()) >= minCellHeightMinutes;

    // Resizing takes precedence, so a cell is never marked as resized and dragged at once.
    const marks = isResizing ? { ...NEW_EVENT_MARKS, isResizing } : { isDragging };
    // Passes on the same cell object unless the inset has changed, so that views can compare cells
    // by identity.
    const view = cellView(inset === cell.inset ? cell : { ...cell, inset }, marks);
    return (
      <>
        {previewDraggableRect && (
          <DraggablePreview rect={previewDraggableRect} zIndex={previewZIndex}>
            {cellView(cell, NEW_EVENT_MARKS)}
          </DraggablePreview>
        )}
        <GridCellInset
          {...props}
          ref={setElement}
          inset={inset}
          className={clsx(styles.editable, className)}
          zIndex={isResizing ? previewZIndex : zIndex}
        >
          {hasHandles ? (
            <ResizeWrapper
              onResizeStart={resize.handleResizeStart}
              onResizeBottomMove={resize.handleResizeBottomMove}
              onResizeTopMove={resize.handleResizeTopMove}
              onResizeEnd={resize.handleResizeEnd}
            >
              {view}
            </ResizeWrapper>
          ) : (
            view
          )}
        </GridCellInset>
      </>
    );
  },
);
// The component is an anonymous function inside `memo`, so React's tools would have no name for
// it.
EditableGridCellInset.displayName = 'EditableGridCellInset';
