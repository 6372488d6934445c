import { Icon, type IconTree } from '@quillon/korble';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './Attach.module.css';

interface AttachProps {
  icon: IconTree;
  /** Replaces the icon. */
  picture?: ReactNode;
  onClick?: () => void;
  children: ReactNode;
  /** A separate button at the end of the tile. */
  endButton?: ReactNode;
  isLoading?: boolean;
  hasError?: boolean;
  className?: string;
  testId?: string;
}

/** The tile of a file or an email: an icon or a picture, with the content beside it. */
export const Attach = ({
  icon,
  picture = <Icon icon={icon} />,
  onClick,
  children,
  endButton,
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
    {endButton}
  </div>
);
