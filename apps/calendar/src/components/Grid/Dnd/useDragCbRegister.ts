import { useEffect } from 'react';
import type { DragHandler, DragPhase, DragSource } from './DragSource';

/**
 * Subscribes to one phase of a source's drags. Call it after `useDragSource`: the source is then cleaned up first, and
 * the handler still receives the end of a drag that the cleanup interrupts.
 */
export function useDragCbRegister(source: DragSource | null, phase: DragPhase, handler: DragHandler): void {
  useEffect(() => source?.on(phase, handler), [source, phase, handler]);
}
