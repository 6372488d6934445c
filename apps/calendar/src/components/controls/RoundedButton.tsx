/*
 * Draws a button whose pressed look, `aria-pressed` and test id all derive from the `active` prop.
 * It holds no state, so a click changes nothing until the parent passes a new `active`.
 */
import clsx from 'clsx';
import { makeTestIdProp } from '../../utils/testIds';
import styles from './RoundedButton.module.css';

interface RoundedButtonProps {
  text: string | number;
  shape?: 'circle' | 'ellipse';
  active?: boolean;
  onClick?: () => void;
  className?: string;
  testId?: string;
}

/** A toggle button for one of several choices. */
export const RoundedButton = ({
  text,
  shape = 'circle',
  active = false,
  onClick,
  className,
  testId,
}: RoundedButtonProps) => (
  <button
    type="button"
    className={clsx(styles.button, styles[shape], active && styles.active, className)}
    aria-pressed={active}
    onClick={onClick}
    {...makeTestIdProp(String(active), [testId])}
  >
    {text}
  </button>
);
