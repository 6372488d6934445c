import type { ReactNode } from 'react';
import type { PixelRect } from '../geometry/pixelRect';
import styles from './Dnd.module.css';

interface DraggablePreviewProps {
  rect: PixelRect;
  zIndex: number;
  children: ReactNode;
}

/** A copy of what is dragged, under the finger. Only to be looked at. */
export const DraggablePreview = ({
  rect: { top, left, width, height },
  zIndex,
  children,
}: DraggablePreviewProps) => (
  <div className={styles.preview} style={{ top, left, width, height, zIndex }} inert>
    {children}
  </div>
);
