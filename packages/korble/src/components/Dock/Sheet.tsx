import clsx from 'clsx';
import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import type { ClassOverrides } from '../theming/styleTypes';
import { dockHeightCollapsed, dockHeightExpanded, useStyles } from './Dock.styles';
import { HEIGHT_MODES } from './heightModes';

/** In seconds. */
export const SHOW_ANIMATION_DURATION = 0.1;

export interface SheetProps {
  /** One of `HEIGHT_MODES` or a fixed height. */
  height?: string | number;
  autoExpandHeights?: { collapsed: string; expanded: string };
  /** Called when scrolling has made the sheet grow. */
  onExpand?: () => void;
  /** Calls `onHide` on a press anywhere outside. */
  closeByBackdropClick?: boolean;
  onHide?: () => void;
  testId?: string;
  children?: ReactNode;
  classes?: ClassOverrides;
}

/** The visible part of a dock. It is only mounted while the dock is shown. */
export function Sheet(props: SheetProps) {
  const { autoExpandHeights, closeByBackdropClick, onExpand, onHide } = props;
  const height = props.height || HEIGHT_MODES.AUTO_EXPAND;
  const isAutoExpand = height === HEIGHT_MODES.AUTO_EXPAND;
  const isAlwaysExpanded = height === HEIGHT_MODES.ALWAYS_EXPANDED;
  const classes = useStyles(props);
  const sheet = useRef<HTMLDivElement>(null);
  const [isShown, setIsShown] = useState(false);
  const [isAnimated, setIsAnimated] = useState(false);
  const [isExpanded, setIsExpanded] = useState(false);

  useEffect(() => {
    // Reading a size forces a layout in the hidden position, so that the sheet slides up from there.
    void sheet.current?.clientHeight;
    setIsShown(true);
    // Height changes are not animated until the sheet has slid in.
    const timer = setTimeout(() => setIsAnimated(true), SHOW_ANIMATION_DURATION * 1000 * 2);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    const element = sheet.current;
    if (!element || !isAutoExpand || isExpanded) return;
    const expand = () => {
      setIsExpanded(true);
      handleEvent(onExpand);
    };
    element.addEventListener('scroll', expand, { capture: true, once: true });
    return () => element.removeEventListener('scroll', expand, { capture: true });
  }, [isAutoExpand, isExpanded, onExpand]);

  useEffect(() => {
    if (!closeByBackdropClick) return;
    const onMouseDown = ({ target }: MouseEvent) => {
      if (!sheet.current?.contains(target as Node)) handleEvent(onHide);
    };
    document.addEventListener('mousedown', onMouseDown);
    return () => document.removeEventListener('mousedown', onMouseDown);
  }, [closeByBackdropClick, onHide]);

  const style = {
    height: isShown && !isAutoExpand && !isAlwaysExpanded ? height : undefined,
    [dockHeightCollapsed.name]: autoExpandHeights?.collapsed,
    [dockHeightExpanded.name]: autoExpandHeights?.expanded,
  } as CSSProperties;
  return (
    <div
      ref={sheet}
      data-test-id={props.testId}
      className={clsx(
        classes.dialog,
        !isShown && classes.hidden,
        isAnimated && classes.animated,
        (isExpanded || isAlwaysExpanded) && classes.expanded,
      )}
      style={style}
    >
      {props.children}
    </div>
  );
}
