import { useReactiveVar } from '@apollo/client/react';
import type { ReactNode } from 'react';
import { isSidebarOpen } from '../../hooks/sidebar';

/** What the open sidebar covers: keyboards and screen readers stay out of it. */
export function BehindSidebar({ children }: { children: ReactNode }) {
  return <div inert={useReactiveVar(isSidebarOpen)}>{children}</div>;
}
