import close from '@tessaly/icons/src/quillon/actions/close';
import clsx from 'clsx';
import type { MouseEvent } from 'react';
import Icon from '../Icon/Icon';
import type { IconTree } from '../Icon/iconTree';
import { useStyles } from './CrossButton.styles';

interface CrossButtonProps {
  testId: string;
  /** The button's name for screen readers. */
  label?: string;
  icon?: IconTree;
  /** Gives the cross its place in the component and, for "& svg", another colour. */
  className?: string;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
}

/** The cross that closes or removes the component it stands on. */
export function CrossButton({
  testId,
  label = 'Закрыть',
  icon = close,
  className,
  onClick,
}: CrossButtonProps) {
  const { cross } = useStyles();
  return (
    <button
      type="button"
      className={clsx(cross, className)}
      data-test-id={testId}
      aria-label={label}
      onClick={onClick}
    >
      <Icon icon={icon} />
    </button>
  );
}
