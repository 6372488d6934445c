import type { ComponentType } from 'react';

/** The name of a component in developer tools. */
export const getDisplayName = (component: ComponentType<never>): string =>
  component.displayName || component.name || 'Component';
