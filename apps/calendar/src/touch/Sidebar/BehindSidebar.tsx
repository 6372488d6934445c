import { useReactiveVar } from '@apollo/client/react';
import type { ReactNode } from 'react';
import { isSidebarOpen } from '../../hooks/sidebar';

/** Makes the content behind the open sidebar inaccessible to keyboards and screen readers. */
export function BehindSidebar({ children }: { children: ReactNode }) {
  return <div inert={useReactiveVar(isSidebarOpen)}>{children}</div>;
}
