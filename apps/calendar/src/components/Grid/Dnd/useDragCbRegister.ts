import { useEffect } from 'react';
import type { DragHandler, DragPhase, DragSource } from './DragSource';

/**
 * Hears one phase of the drags of a source. Belongs after the hook that makes the source: by that the handler still hears
 * of a drag that ends because the source goes.
 */
export function useDragCbRegister(source: DragSource | null, phase: DragPhase, handler: DragHandler): void {
  useEffect(() => source?.on(phase, handler), [source, phase, handler]);
}
