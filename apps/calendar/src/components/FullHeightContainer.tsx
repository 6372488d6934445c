import type { ReactNode } from 'react';
import { useResizeHeight } from '../utils/useResize';

/** As tall as the window, which the browser's own bars make smaller than the viewport of style sheets. */
export const FullHeightContainer = ({ children }: { children: ReactNode }) => (
  <div style={{ height: useResizeHeight() }}>{children}</div>
);
