import type { ReactNode } from 'react';

export interface TextChildren {
  text?: ReactNode;
  children?: ReactNode;
}

/** Returns the content of a component that accepts it as `text` or as children. */
export const getTextChildren = ({ text, children }: TextChildren): ReactNode => text || children;
