/*
 * Renders one suggestion as a themed div.
 */
import type { ComponentProps } from 'react';
import { useStyles } from './DropdownItem.styles';

export interface DropdownItemProps extends ComponentProps<'div'> {
  testId?: string;
}

/** A row of a list of suggestions. */
export function DropdownItem({ testId, className, ...attrs }: DropdownItemProps) {
  // A `className` from the caller replaces this class, including its padding and hover.
  const { container } = useStyles();
  return <div {...attrs} data-test-id={testId} className={className ?? container} />;
}
