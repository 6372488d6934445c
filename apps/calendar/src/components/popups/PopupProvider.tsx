/*
 * Returns its children as they are, without an element around them.
 */
import type { ReactNode } from 'react';

interface PopupProviderProps {
  backdrop?: boolean;
  children: ReactNode;
}

export const PopupProvider = ({ children }: PopupProviderProps) => children;
