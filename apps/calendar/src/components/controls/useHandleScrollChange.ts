import { useMemo, useRef } from 'react';
import { useLatest } from '../../utils/useLatest';

/** Called with false when a control opens and the form around it has to stand still, with true afterwards. */
export type HandleScrollChange = (isScrollable: boolean) => void;

/** What stays in sight of the scrolled element's end, in px. */
const END_OFFSET = 80;

/** Keeps a form still while a control in it is open. The reference belongs on the control's root element. */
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
    /** Every other call counts as closing. An element that is given scrolls to its end, to make room for a menu. */
    const onClickScroll = (element?: Element | null, forceTop?: boolean) => {
      report(isExpanded);
      if (element && !forceTop) element.scrollTop = element.scrollHeight - END_OFFSET;
    };
    return [root, onClose, onClickScroll] as const;
  }, []);
}
