import clsx from 'clsx';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { useMergeRefs } from '../../utils/useMergeRefs';
import styles from './CustomScrollbar.module.css';
import { ScrollTrack } from './ScrollTrack';

/** The `autoHideDelay` for touch screens, where scrollbars are only visible while the user scrolls. */
export const AUTO_HIDE_DELAY = 400;

interface CustomScrollbarProps extends ComponentProps<'div'> {
  /** How long the scrollbars stay visible after scrolling, in ms. With 0, they are always visible. */
  autoHideDelay?: number;
  noScroll?: boolean;
  noScrollX?: boolean;
  noScrollY?: boolean;
  /** Scrolls without showing scrollbars. */
  noScrollbar?: boolean;
}

/** A scroll container whose scrollbars overlay its content. `ref` receives the element that scrolls. */
export function CustomScrollbar({
  autoHideDelay = 0,
  noScroll = false,
  noScrollX = noScroll,
  noScrollY = noScroll,
  noScrollbar = false,
  className,
  style,
  children,
  onScroll,
  ref,
  ...props
}: CustomScrollbarProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const [isScrolling, setIsScrolling] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const handleScroll: typeof onScroll = (event) => {
    onScroll?.(event);
    if (autoHideDelay === 0) return;
    setIsScrolling(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsScrolling(false), autoHideDelay);
  };

  const trackProps = { scroller, isShown: autoHideDelay === 0 || isScrolling };
  return (
    <div className={clsx(styles.container, className)} style={style}>
      <div
        {...props}
        ref={useMergeRefs(scroller, ref)}
        className={clsx(styles.scroller, noScrollX && styles.noScrollX, noScrollY && styles.noScrollY)}
        onScroll={handleScroll}
      >
        <div>{children}</div>
      </div>
      {!noScrollbar && !noScrollX && <ScrollTrack {...trackProps} axis="x" />}
      {!noScrollbar && !noScrollY && <ScrollTrack {...trackProps} axis="y" />}
    </div>
  );
}
CustomScrollbar.displayName = 'CustomSrollbar';
