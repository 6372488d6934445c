import { pressOnKey } from '@quillon/korble/components/assets/pressOnKey';

/**
 * Props that make a clickable element a button for keyboards and screen readers, where a `<button>` can't be used.
 * Without `name`, the element is labelled by its text.
 */
export const buttonRole = (name?: string) =>
  ({ role: 'button', tabIndex: 0, onKeyDown: pressOnKey, 'aria-label': name }) as const;
