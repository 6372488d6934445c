import type { ReactNode } from 'react';
import { useResizeHeight } from '../utils/useResize';

/** As tall as the visible part of the page. `100vh` would include the area behind the browser's toolbars. */
export const FullHeightContainer = ({ children }: { children: ReactNode }) => (
  <div style={{ height: useResizeHeight() }}>{children}</div>
);
