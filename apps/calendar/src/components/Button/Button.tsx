import { Button as KitButton } from '@quillon/korble';
import type { ComponentProps } from 'react';

/** The kit's button with a suffix in its test id: "save-button", or "save-disable-button" while it is disabled. */
export const Button = ({ testId, ...props }: ComponentProps<typeof KitButton>) => (
  <KitButton {...props} testId={[testId, props.disabled && 'disable', 'button'].filter(Boolean).join('-')} />
);
