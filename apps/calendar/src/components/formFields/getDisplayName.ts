import type { ComponentType } from 'react';

/** What developer tools call a component. */
export const getDisplayName = (component: ComponentType<never>): string =>
  component.displayName || component.name || 'Component';
