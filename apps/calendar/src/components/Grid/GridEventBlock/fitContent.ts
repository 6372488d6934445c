import { getShownParts, getTitleLineCount } from './fitting';

interface Block {
  box: HTMLElement;
  title: HTMLElement;
  bottom: HTMLElement | null;
  innerWidth: number;
  innerHeight: number;
  titleHeight: number;
  timeWidth: number;
}

const blocks = new WeakMap<Element, Block>();

function readSizes(entries: readonly ResizeObserverEntry[]): Set<Block> {
  const changed = new Set<Block>();
  for (const { target, contentRect } of entries) {
    const block = blocks.get(target)!;
    changed.add(block);
    if (target === block.box) {
      block.innerWidth = contentRect.width;
      block.innerHeight = contentRect.height;
    } else if (target === block.title) {
      block.titleHeight = contentRect.height;
    } else {
      block.timeWidth = contentRect.width;
    }
  }
  return changed;
}

function showWhatFits(changed: ReadonlySet<Block>): void {
  const fits = [...changed].map((block) => {
    const style = getComputedStyle(block.box);
    const lineHeight = Number.parseFloat(style.lineHeight);
    const innerHeight = block.innerHeight - 2 * Number.parseFloat(style.getPropertyValue('--spacing'));
    const lines = String(getTitleLineCount(innerHeight, lineHeight));
    return { ...block, lines, shown: getShownParts({ ...block, innerHeight, lineHeight })?.join(' ') };
  });
  // Writing what is there already would make the browser lay the text out once more.
  for (const { title, bottom, lines, shown } of fits) {
    if (title.style.webkitLineClamp !== lines) title.style.webkitLineClamp = lines;
    if (!bottom || bottom.dataset.shown === shown) continue;
    if (shown === undefined) delete bottom.dataset.shown;
    else bottom.dataset.shown = shown;
  }
}

/**
 * One observer serves all blocks. It is told of sizes after layout and before painting, reads what it needs of all
 * blocks at once and writes after that: a day costs one additional layout instead of one for each block, and no block
 * is ever seen with a cut-off text. Blocks outside the screen report their content when they come near it.
 */
let observer: ResizeObserver | undefined;

function keepFitting(box: HTMLElement, title: HTMLElement, bottom: HTMLElement | null): () => void {
  observer ??= new ResizeObserver((entries) => showWhatFits(readSizes(entries)));
  const block = { box, title, bottom, innerWidth: 0, innerHeight: 0, titleHeight: 0, timeWidth: 0 };
  const elements = bottom ? [box, title, bottom.firstElementChild!] : [box];
  for (const element of elements) {
    blocks.set(element, block);
    observer.observe(element);
  }
  return () => {
    for (const element of elements) observer?.unobserve(element);
  };
}

// Each is the `ref` of a box whose first child is the title. A box that changes between them is observed anew.

/** Keeps the title of an event block at as many lines as fit. */
export const fitTitle = (box: HTMLElement): (() => void) =>
  keepFitting(box, box.firstElementChild as HTMLElement, null);

/**
 * As `fitTitle`; and gives the row below the title, which begins with the times, the names of its parts that have room, by
 * which the style sheet shows them.
 */
export const fitContent = (box: HTMLElement): (() => void) =>
  keepFitting(box, box.firstElementChild as HTMLElement, box.lastElementChild as HTMLElement);
