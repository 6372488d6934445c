/*
 * Renders a primary button in a div: `className` styles the div, and the other props go to the
 * button.
 */
import type { ComponentProps } from 'react';
import { Button } from '../Button/Button';

interface SubmitButtonProps extends ComponentProps<typeof Button> {
  className?: string;
}

export const SubmitButton = ({ className, children = 'Сохранить', ...buttonProps }: SubmitButtonProps) => (
  <div className={className}>
    <Button primary {...buttonProps}>
      {children}
    </Button>
  </div>
);
