import type { AriaAttributes, KeyboardEvent } from 'react';

/** Lets Enter and Space press a focused element that is no button. The keys of controls inside it stay theirs. */
export function pressOnKey(event: KeyboardEvent<HTMLElement>): void {
  const isPress = event.key === 'Enter' || event.key === ' ';
  if (!isPress || event.target !== event.currentTarget) return;
  // Space would scroll the page.
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/** Makes a button for the keyboard and for screen readers of an element that only listens to clicks. */
export const buttonRole = (state?: AriaAttributes) =>
  ({ role: 'button', tabIndex: 0, onKeyDown: pressOnKey, ...state }) as const;
