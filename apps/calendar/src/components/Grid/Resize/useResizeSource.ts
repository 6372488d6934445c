import { type RefObject, useContext, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { DraggableAreaContext } from '../Dnd/DraggableAreaContext';
import type { DragSourceEvent } from '../Dnd/DragSource';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import type { Inset } from '../geometry/inset';
import { ResizeContext } from './ResizeContext';

type MovedEdges = Partial<Pick<Inset, 'top' | 'bottom'>>;

const NOT_MOVED: MovedEdges = {};

function moveEdges(inset: Inset, edges: MovedEdges): Inset {
  if (edges === NOT_MOVED) return inset;
  const { top, bottom } = { ...inset, ...edges };
  return { ...inset, top, bottom, height: bottom.sub(top) };
}

/** The cell's part of a resize: follows the pointer, and returns the cell's inset as corrected by the grid. */
export function useResizeSource(cell: Cell<GridEvent>, ref: RefObject<HTMLElement | null>) {
  const resize = useContext(ResizeContext);
  const hasArea = useContext(DraggableAreaContext) !== null;
  /** The positions to which the pointer has moved the edges, in the viewport. */
  const finger = useRef<{ top: number; bottom: number } | null>(null);
  const [edges, setEdges] = useState(NOT_MOVED);
  /** A ref, because the pointer may be released before the last move is rendered. */
  const latestEdges = useRef(edges);
  const show = (newEdges: MovedEdges) => {
    latestEdges.current = newEdges;
    setEdges(newEdges);
  };

  const { top, bottom, left, right } = cell.inset;
  useLayoutEffect(
    () => show(NOT_MOVED),
    [top.valueOf(), bottom.valueOf(), left.valueOf(), right.valueOf(), resize.isResizeCancelled],
  );

  return {
    inset: useMemo(() => moveEdges(cell.inset, edges), [cell.inset, edges]),
    isCellResizing: resize.isCellResizing,
    handleResizeStart: () => {
      finger.current = ref.current?.getBoundingClientRect() ?? null;
      resize.onResizeStart(cell);
    },
    handleResizeBottomMove: (dy: number) => {
      if (!finger.current || !hasArea) return;
      const { top, bottom } = finger.current;
      finger.current = { top, bottom: bottom + dy };
      show({ ...latestEdges.current, bottom: resize.onResizeBottomMove(cell, bottom + dy) });
    },
    handleResizeTopMove: (dy: number) => {
      if (!finger.current || !hasArea) return;
      const { top, bottom } = finger.current;
      finger.current = { top: top + dy, bottom };
      show({ ...latestEdges.current, top: resize.onResizeTopMove(cell, top + dy) });
    },
    /** An interrupted resize returns the cell to its old position. */
    handleResizeEnd: ({ isInterrupted }: Pick<DragSourceEvent, 'isInterrupted'>) => {
      if (isInterrupted) show(NOT_MOVED);
      resize.onResizeEnd(cell, moveEdges(cell.inset, latestEdges.current));
      finger.current = null;
    },
  };
}
