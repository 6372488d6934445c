/*
 * Picks the button's label from a flag that the parent owns. Other props reach the button after
 * `type`, so a caller can override it.
 */
import type { ComponentProps } from 'react';
import { Button } from '../Button/Button';

interface FreeBusyButtonProps extends ComponentProps<typeof Button> {
  isFreeBusyVisible: boolean;
}

/** Shows or hides the attendees' free/busy times. */
export const FreeBusyButton = ({ isFreeBusyVisible, ...buttonProps }: FreeBusyButtonProps) => (
  <div>
    <Button type="button" {...buttonProps}>
      {isFreeBusyVisible ? 'Скрыть занятость' : 'Занятость участников'}
    </Button>
  </div>
);
