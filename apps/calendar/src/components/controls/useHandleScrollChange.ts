import { useMemo, useRef } from 'react';
import { useLatest } from '../../utils/useLatest';

/** Called with false when a control opens and the form around it must not scroll, and with true when it closes. */
export type HandleScrollChange = (isScrollable: boolean) => void;

/** In px. The new scroll position is this far above the content's end, or the last possible one if that comes first. */
const END_OFFSET = 80;

/** Keeps a form from scrolling while a control in it is open. Attach the returned ref to the control's root element. */
export function useHandleScrollChange(handleScrollChange?: HandleScrollChange) {
  const root = useRef<HTMLDivElement>(null);
  const latest = useLatest(handleScrollChange);

  return useMemo(() => {
    let isExpanded = false;
    const report = (isScrollable: boolean) => {
      isExpanded = !isScrollable;
      latest.current?.(isScrollable);
    };
    const onClose = () => report(true);
    /** Toggles between open and closed. Scrolls `element`, if given, to its end to make room for a menu below. */
    const onClickScroll = (element?: Element | null, forceTop?: boolean) => {
      report(isExpanded);
      if (element && !forceTop) element.scrollTop = element.scrollHeight - END_OFFSET;
    };
    return [root, onClose, onClickScroll] as const;
  }, []);
}
