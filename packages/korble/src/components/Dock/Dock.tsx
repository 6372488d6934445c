import { createPortal } from 'react-dom';
import { useModal } from '../Modal/useModal';
import { Sheet, type SheetProps } from './Sheet';
import { useScaleBackground } from './useScaleBackground';

export { HEIGHT_MODES } from './heightModes';

export interface DockProps extends SheetProps {
  show?: boolean;
  /** An element behind the dock that shrinks while the dock is shown. */
  scaleElement?: HTMLElement | null;
}

/** A sheet at the bottom of the page. It is controlled: only `show` hides it. */
export default function Dock({ show, scaleElement, ...sheetProps }: DockProps) {
  const { container } = useModal({ show });
  useScaleBackground(scaleElement, Boolean(show));
  return container && createPortal(<Sheet {...sheetProps} />, container);
}
