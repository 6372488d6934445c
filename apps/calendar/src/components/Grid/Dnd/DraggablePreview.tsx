import type { ReactNode } from 'react';
import type { PixelRect } from '../geometry/pixelRect';
import styles from './Dnd.module.css';

interface DraggablePreviewProps {
  rect: PixelRect;
  zIndex: number;
  children: ReactNode;
}

/** A non-interactive copy of the dragged cell that follows the pointer. */
export const DraggablePreview = ({
  rect: { top, left, width, height },
  zIndex,
  children,
}: DraggablePreviewProps) => (
  <div className={styles.preview} style={{ top, left, width, height, zIndex }} inert>
    {children}
  </div>
);
