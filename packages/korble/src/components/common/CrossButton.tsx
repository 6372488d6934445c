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
  /** Positions the button. Its styles can also change the icon's colour with "& svg". */
  className?: string;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
}

/** A cross that closes or removes the component that contains it. */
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
