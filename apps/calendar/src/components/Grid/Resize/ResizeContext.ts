import Fraction from 'fraction.js';
import { createContext } from 'react';
import type { EventKey } from '../../../common/graphql/eventKey';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import type { Inset } from '../geometry/inset';

/** What the grid provides to its cells so that their edges can be dragged. */
interface Resize {
  onResizeStart: (cell: Cell<GridEvent>) => void;
  /** Takes the edge's dragged position in the viewport. Returns its corrected position as a fraction of the day. */
  onResizeBottomMove: (cell: Cell<GridEvent>, bottom: number) => Fraction;
  onResizeTopMove: (cell: Cell<GridEvent>, top: number) => Fraction;
  onResizeEnd: (cell: Cell<GridEvent>, inset: Inset) => void;
  isCellResizing: (uri: EventKey) => boolean;
  /** Whether the resize was cancelled. A resized cell then returns to its old position. */
  isResizeCancelled: boolean;
}

export const ResizeContext = createContext<Resize>({
  onResizeStart: () => {},
  onResizeBottomMove: () => new Fraction(0),
  onResizeTopMove: () => new Fraction(0),
  onResizeEnd: () => {},
  isCellResizing: () => false,
  isResizeCancelled: false,
});
