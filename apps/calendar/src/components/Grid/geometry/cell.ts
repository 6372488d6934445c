import { defaultInset, type Inset } from './inset';

/** On which sides a cell has a neighbour. */
export interface Adjacent {
  hasRight: boolean;
  hasLeft: boolean;
  hasTop: boolean;
  hasBottom: boolean;
}

/** One block of a day column. `data` is the caller's own record. */
export interface Cell<Data> {
  readonly data: Data;
  readonly inset: Inset;
  readonly adjacent: Adjacent;
}

/** Cells that do not overlap, in the order of their starts. Never empty. */
export type Column<Data> = readonly Cell<Data>[];

export const defaultCellAdjacent: Readonly<Adjacent> = {
  hasRight: false,
  hasLeft: false,
  hasTop: false,
  hasBottom: false,
};

/** Creates a cell without neighbours. */
export const defaultCell = <Data>(data: Data, inset: Inset = defaultInset): Cell<Data> => ({
  data,
  inset,
  adjacent: { ...defaultCellAdjacent },
});
