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

function updateSizes(entries: readonly ResizeObserverEntry[]): Set<Block> {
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

function fitBlocks(changed: ReadonlySet<Block>): void {
  const fits = [...changed].map((block) => {
    const style = getComputedStyle(block.box);
    const lineHeight = Number.parseFloat(style.lineHeight);
    const innerHeight = block.innerHeight - 2 * Number.parseFloat(style.getPropertyValue('--spacing'));
    const lines = String(getTitleLineCount(innerHeight, lineHeight));
    return { ...block, lines, shown: getShownParts({ ...block, innerHeight, lineHeight })?.join(' ') };
  });
  // Skips unchanged values, because writing them would make the browser lay out the text again.
  for (const { title, bottom, lines, shown } of fits) {
    if (title.style.webkitLineClamp !== lines) title.style.webkitLineClamp = lines;
    if (!bottom || bottom.dataset.shown === shown) continue;
    if (shown === undefined) delete bottom.dataset.shown;
    else bottom.dataset.shown = shown;
  }
}

/**
 * One observer for all blocks. Its callback runs after layout and before painting, and reads the styles of all blocks
 * before it writes any. So a day needs one additional layout instead of one per block, and clipped text is never
 * painted. The content of a block outside the screen is measured when the block comes near it.
 */
let observer: ResizeObserver | undefined;

function observeBlock(box: HTMLElement, title: HTMLElement, bottom: HTMLElement | null): () => void {
  observer ??= new ResizeObserver((entries) => fitBlocks(updateSizes(entries)));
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

// Both are refs for a box whose first child is the title. Switching between them restarts the observation.

/** Limits the title of an event block to as many lines as fit. */
export const fitTitle = (box: HTMLElement): (() => void) =>
  observeBlock(box, box.firstElementChild as HTMLElement, null);

/**
 * Like `fitTitle`, but also fits the row below the title, whose first child must be the times. The names of the parts
 * that fit are written to its `data-shown` attribute, and the style sheet shows these parts.
 */
export const fitContent = (box: HTMLElement): (() => void) =>
  observeBlock(box, box.firstElementChild as HTMLElement, box.lastElementChild as HTMLElement);
