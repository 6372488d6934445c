import Fraction from 'fraction.js';
import { createContext } from 'react';
import type { EventKey } from '../../../common/graphql/eventKey';
import type { GridEvent } from '../GridEvent';
import type { Cell } from '../geometry/cell';
import type { Inset } from '../geometry/inset';

/** What cells ask of their grid while one of their edges is dragged. */
interface Resize {
  onResizeStart: (cell: Cell<GridEvent>) => void;
  /** Gets where the finger has the edge, in the window; gives back where the edge goes, as a part of the day. */
  onResizeBottomMove: (cell: Cell<GridEvent>, bottom: number) => Fraction;
  onResizeTopMove: (cell: Cell<GridEvent>, top: number) => Fraction;
  onResizeEnd: (cell: Cell<GridEvent>, inset: Inset) => void;
  isCellResizing: (uri: EventKey) => boolean;
  /** Puts a resized cell back: nothing came of the change. */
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
