/*
 * Turns drags on the top and bottom edges of a block into resize callbacks. Both handles share the
 * start and end callbacks, so only the move callback tells which edge is dragged. No position is
 * kept here: a move passes on just the vertical distance, which the receiver has to add up.
 */
import clsx from 'clsx';
import { type ReactNode, useState } from 'react';
import type { DragHandler } from '../Dnd/DragSource';
import { useDragCbRegister } from '../Dnd/useDragCbRegister';
import { useDragSource } from '../Dnd/useDragSource';
import { cellZIndex } from '../gridZIndex';
import styles from './ResizeWrapper.module.css';

interface ResizeHandleProps {
  className?: string;
  onStart: DragHandler;
  onMove: DragHandler;
  onEnd: DragHandler;
}

interface ResizeWrapperProps {
  onResizeStart: () => void;
  /** Called with the distance since the previous call, in px. */
  onResizeBottomMove: (dy: number) => void;
  onResizeTopMove: (dy: number) => void;
  /**
   * Gets the drag event itself, because its `isInterrupted` tells a broken-off resize from a
   * finished one.
   */
  onResizeEnd: DragHandler;
  children: ReactNode;
}

function ResizeHandle({ className, onStart, onMove, onEnd }: ResizeHandleProps) {
  // State instead of a ref: setting it renders again, so that `useDragSource` gets the element
  // after the null of the first render.
  const [element, setElement] = useState<HTMLDivElement | null>(null);
  const source = useDragSource(element);
  useDragCbRegister(source, 'dragstart', onStart);
  useDragCbRegister(source, 'dragmove', onMove);
  useDragCbRegister(source, 'dragend', onEnd);
  return (
    <div ref={setElement} className={clsx(styles.handle, className)} style={{ zIndex: cellZIndex + 1 }} />
  );
}

/** Fills a cell, and adds handles for dragging its top and bottom edges. */
export const ResizeWrapper = (props: ResizeWrapperProps) => (
  <div className={styles.wrapper}>
    <ResizeHandle
      className={styles.bottom}
      onStart={props.onResizeStart}
      onMove={({ dy }) => props.onResizeBottomMove(dy)}
      onEnd={props.onResizeEnd}
    />
    <ResizeHandle
      className={styles.top}
      onStart={props.onResizeStart}
      onMove={({ dy }) => props.onResizeTopMove(dy)}
      onEnd={props.onResizeEnd}
    />
    {props.children}
  </div>
);
