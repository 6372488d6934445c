import { createContext } from 'react';
import type { PixelRect } from '../geometry/pixelRect';

/** The area that a dragged cell can't leave. Without it, cells can be dragged anywhere, but not resized. */
export const DraggableAreaContext = createContext<PixelRect | null>(null);
