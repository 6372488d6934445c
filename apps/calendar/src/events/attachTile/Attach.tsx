import { Icon, type IconTree } from '@quillon/korble';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './Attach.module.css';

interface AttachProps {
  icon: IconTree;
  /** Stands in the picture's place. */
  picture?: ReactNode;
  onClick?: () => void;
  children: ReactNode;
  /** A button of its own at the tile's end. */
  aside?: ReactNode;
  isLoading?: boolean;
  hasError?: boolean;
  className?: string;
  testId?: string;
}

/** A tile for something attached to an event: a picture, and beside it what it is. */
export const Attach = ({
  icon,
  picture = <Icon icon={icon} />,
  onClick,
  children,
  aside,
  isLoading = false,
  hasError,
  className,
  testId,
}: AttachProps) => (
  <div className={clsx(styles.tile, isLoading && styles.loading, hasError && styles.error, className)}>
    <button
      type="button"
      className={styles.main}
      aria-busy={isLoading}
      onClick={onClick}
      {...testIdProp(testId)}
    >
      <span className={styles.icon}>{picture}</span>
      <span className={styles.content}>{children}</span>
    </button>
    {aside}
  </div>
);
