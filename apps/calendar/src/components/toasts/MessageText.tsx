/*
 * Renders a toast's text, with the test id that lets tests find it.
 */
import clsx from 'clsx';
import { testIdProp } from '../../utils/testIds';
import styles from './Message.module.css';
import { messageTestIds } from './messageTestIds';

export const MessageText = ({ text }: { text: string }) => (
  <div className={clsx(styles.text, 'orvelui--font_text')} {...testIdProp(messageTestIds.text)}>
    {text}
  </div>
);
