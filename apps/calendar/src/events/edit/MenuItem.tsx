/*
 * Renders one row of the event's menu as a flat button that fills the row's width.
 */
import type { IconTree } from '@quillon/korble';
import clsx from 'clsx';
import { Button } from '../../components/Button/Button';
import styles from './EventMoreParams.module.css';

interface MenuItemProps {
  icon: IconTree;
  /** The text. */
  children: string;
  onClick: () => void;
  disabled?: boolean;
  className?: string;
  testId?: string;
}

/**
 * `className` goes to the wrapping element, while the icon, click handler, disabled state and test
 * id reach the button through `props`.
 */
export const MenuItem = ({ children, className, ...props }: MenuItemProps) => (
  <div className={clsx(styles.item, className)}>
    <Button {...props} flat fluid textMode="stretch" textAlign="left" text={children} />
  </div>
);
