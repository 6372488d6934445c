import type { ReactNode } from 'react';

export interface TextChildren {
  text?: ReactNode;
  children?: ReactNode;
}

/** The content of components that take it as `text` or as children. */
export const getTextChildren = ({ text, children }: TextChildren): ReactNode => text || children;
