/*
 * Renders a toast's text button. Its explicit `button` type keeps a click from submitting a form
 * that might surround it.
 */
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './Message.module.css';
import { messageTestIds } from './messageTestIds';

export const MessageButton = ({ onClick, children }: { onClick: () => void; children: ReactNode }) => (
  <button
    type="button"
    className={clsx(styles.button, 'orvelui--font_text')}
    onClick={onClick}
    {...testIdProp(messageTestIds.button)}
  >
    {children}
  </button>
);
