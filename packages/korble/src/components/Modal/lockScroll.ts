interface Lock {
  lockCount: number;
  release: () => void;
}

/** Locks by element. All holders share one lock, and the last one to release it restores the original styles. */
const locks = new Map<HTMLElement, Lock>();

function getScrollbarWidth(element: HTMLElement): number {
  // The page's own scroll bar belongs to the window, not to the body.
  if (element === document.body) return window.innerWidth - document.documentElement.clientWidth;
  return element.offsetWidth - element.clientWidth - element.clientLeft * 2;
}

function hideOverflow(element: HTMLElement, className: string | undefined): () => void {
  const { style } = element;
  const { overflow, paddingRight } = style;
  const scrollbarWidth = getScrollbarWidth(element);
  if (scrollbarWidth > 0) {
    const padding = Number.parseFloat(getComputedStyle(element).paddingRight) || 0;
    style.paddingRight = `${padding + scrollbarWidth}px`;
  }
  style.overflow = 'hidden';
  const classNames = className?.split(' ').filter((name) => name && !element.classList.contains(name)) ?? [];
  element.classList.add(...classNames);

  return () => {
    style.overflow = overflow;
    style.paddingRight = paddingRight;
    element.classList.remove(...classNames);
  };
}

/**
 * Prevents an element from scrolling until the returned function is called. Padding replaces the scroll bar, so that
 * the content doesn't shift.
 */
export function lockScroll(element: HTMLElement, className?: string): () => void {
  const lock = locks.get(element) ?? { lockCount: 0, release: hideOverflow(element, className) };
  lock.lockCount += 1;
  locks.set(element, lock);
  return () => {
    lock.lockCount -= 1;
    if (lock.lockCount > 0) return;
    locks.delete(element);
    lock.release();
  };
}
