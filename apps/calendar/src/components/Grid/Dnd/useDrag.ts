/*
 * Follows a drag from start to end and turns it into two rectangles, one for the cell and one for
 * its enlarged preview. The raw position is local state, which the movements change. Restricted
 * copies are derived from it, returned to the component and published to the grid's shared state.
 */
import { type DependencyList, useContext, useLayoutEffect, useMemo, useState } from 'react';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import { expandRect, moveRect, type PixelRect, restrictRect, toPixelRect } from '../geometry/pixelRect';
import { DraggableAreaContext } from './DraggableAreaContext';
import type { DragHandler } from './DragSource';
import { getGridWeekDndContext } from './GridWeekDndProvider';
import { useDragCbRegister } from './useDragCbRegister';
import { useDragSource } from './useDragSource';

interface DragData {
  cell: Cell<GridEvent>;
  /**
   * 1 keeps the preview as large as the cell.
   */
  previewExpandRatio?: number;
}

interface DragOptions {
  onStart?: DragHandler;
  onMove?: DragHandler;
  /** Handles the drop. Also called for an interrupted drag, which must not drop the cell. */
  onEnd?: DragHandler;
}

/** Makes a cell's element draggable. Returns its position and that of its preview, and updates the grid's state. */
export function useDrag(
  target: HTMLElement | null,
  { cell, previewExpandRatio = 1 }: DragData,
  { onStart, onMove, onEnd }: DragOptions,
  isEnabled: boolean,
  deps: DependencyList = [],
) {
  const dndState = useContext(getGridWeekDndContext());
  const area = useContext(DraggableAreaContext);
  const [rect, setRect] = useState<PixelRect | null>(null);
  const interactable = useDragSource(target, [isEnabled, ...deps]);

  useDragCbRegister(interactable, 'dragstart', (event) => {
    dndState.isDragging$.value = true;
    if (!isEnabled) return;
    setRect(target && toPixelRect(target));
    dndState.initialDraggableCell = cell;
    onStart?.(event);
  });
  useDragCbRegister(interactable, 'dragmove', (event) => {
    if (!isEnabled) return;
    // Uses an updater, because several moves can arrive before the next render and each has to add
    // to the last.
    setRect((current) => current && moveRect(current, event.dx, event.dy));
    onMove?.(event);
  });
  useDragCbRegister(interactable, 'dragend', (event) => {
    // Runs even if dragging was disabled meanwhile, so that no state is left behind. `onEnd` comes
    // later and finds `initialDraggableCell` and `dropMove$` already null.
    dndState.dragEndReset();
    setRect(null);
    if (isEnabled) onEnd?.(event);
  });

  // `rect` itself stays unrestricted. If the pointer goes 30 px past the edge and 20 px back, the
  // cell stays at the edge until the pointer has made up the rest.
  const draggableRect = useMemo(() => rect && (area ? restrictRect(rect, area) : rect), [rect, area]);
  const previewDraggableRect = useMemo(() => {
    const preview = rect && expandRect(rect, previewExpandRatio);
    return preview && area ? restrictRect(preview, area) : preview;
  }, [rect, area, previewExpandRatio]);

  // A layout effect, because a normal one could report the position again after the drag has ended.
  useLayoutEffect(() => {
    // Skips null, since `dragEndReset` clears the shared position.
    if (draggableRect) dndState.draggableRect$.value = draggableRect;
  }, [draggableRect]);
  useLayoutEffect(() => {
    if (!previewDraggableRect || !area) return;
    // The restricted preview can touch the edge but not cross it, so equality has to count.
    if (previewDraggableRect.top <= area.top) dndState.onDragElementNearAreaTop?.();
    if (previewDraggableRect.bottom >= area.bottom) dndState.onDragElementNearAreaBottom?.();
  }, [previewDraggableRect]);

  return { isDragging: rect !== null, draggableRect, previewDraggableRect, interactable };
}
