import type { Adjacent, Cell, Column } from './cell';

/**
 * A cell's edges as plain numbers, which are much faster to compare than fractions. The comparison stays exact: equal
 * fractions are reduced to the same form and give the same number, and with such small denominators, different
 * fractions give different numbers.
 */
interface Block {
  top: number;
  bottom: number;
  left: number;
  right: number;
  adjacent: Adjacent;
}

const toBlock = ({ inset, adjacent }: Cell<unknown>): Block => ({
  top: inset.top.valueOf(),
  bottom: inset.bottom.valueOf(),
  left: inset.left.valueOf(),
  right: inset.right.valueOf(),
  adjacent,
});

// In these functions, blocks that only touch don't overlap. Blocks with equal edges do, even if they are empty.

const hasVerticalOverlap = (a: Block, b: Block): boolean =>
  (a.top < b.bottom && b.top < a.bottom) || (a.top === b.top && a.bottom === b.bottom);

const hasHorizontalOverlap = (a: Block, b: Block): boolean =>
  (a.left < b.right && b.left < a.right) || (a.left === b.left && a.right === b.right);

const hasSameEdges = (a: Block, b: Block): boolean =>
  a.top === b.top && a.bottom === b.bottom && a.left === b.left && a.right === b.right;

/** Both columns are sorted, so they are searched in parallel. */
function setSideNeighbours(column: readonly Block[], nextColumn: readonly Block[]): void {
  let first = 0;
  for (const block of column) {
    while (first < nextColumn.length && nextColumn[first]!.bottom < block.top) first++;
    for (let index = first; index < nextColumn.length; index++) {
      const next = nextColumn[index]!;
      if (next.top > block.bottom) break;
      if (hasVerticalOverlap(block, next)) {
        block.adjacent.hasRight = true;
        next.adjacent.hasLeft = true;
      }
    }
  }
}

/** Blocks that touch share an edge, so only those with the same edge are compared. */
function setVerticalNeighbours(blocks: readonly Block[]): void {
  const byBottom = new Map<number, Block[]>();
  for (const block of blocks) {
    const group = byBottom.get(block.bottom);
    if (group) group.push(block);
    else byBottom.set(block.bottom, [block]);
  }
  for (const block of blocks) {
    for (const above of byBottom.get(block.top) ?? []) {
      if (hasHorizontalOverlap(block, above) && !hasSameEdges(block, above)) {
        block.adjacent.hasTop = true;
        above.adjacent.hasBottom = true;
      }
    }
  }
}

/**
 * Sets `adjacent` in every new cell. Right and left neighbours are looked up in the next and the previous column of the
 * whole day, even if that column belongs to another run of overlapping events.
 */
export function setAdjacents(columns: readonly Column<unknown>[]): void {
  const blocks = columns.map((column) => column.map(toBlock));
  for (let index = 1; index < blocks.length; index++) setSideNeighbours(blocks[index - 1]!, blocks[index]!);
  setVerticalNeighbours(blocks.flat());
}
