import type { AriaAttributes, KeyboardEvent } from 'react';

/** Makes Enter and Space click a focused element that isn't a button. Ignores keys pressed in nested controls. */
export function pressOnKey(event: KeyboardEvent<HTMLElement>): void {
  const isPress = event.key === 'Enter' || event.key === ' ';
  if (!isPress || event.target !== event.currentTarget) return;
  // Otherwise Space scrolls the page.
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/** Returns props that make a clickable element a button for the keyboard and for screen readers. */
export const buttonRole = (state?: AriaAttributes) =>
  ({ role: 'button', tabIndex: 0, onKeyDown: pressOnKey, ...state }) as const;
