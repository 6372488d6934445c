import { createContext } from 'react';
import type { PixelRect } from '../geometry/pixelRect';

/** Where dragged and resized cells stay. Without an area a cell can be dragged anywhere, and not be resized. */
export const DraggableAreaContext = createContext<PixelRect | null>(null);
