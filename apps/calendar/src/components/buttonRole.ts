import { pressOnKey } from '@quillon/korble/components/assets/pressOnKey';

/**
 * Makes a button, for keyboards and screen readers too, of a clickable element that can't be a real one. Without a name it
 * is called by its text.
 */
export const buttonRole = (name?: string) =>
  ({ role: 'button', tabIndex: 0, onKeyDown: pressOnKey, 'aria-label': name }) as const;
