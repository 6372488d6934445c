import { once } from 'es-toolkit';
import { type ElementType, type HTMLAttributes, type Ref, useEffect, useRef } from 'react';
import { useLatest } from '../../../utils/useLatest';
import { useMergeRefs } from '../../../utils/useMergeRefs';

interface IntersectionWrapperProps extends HTMLAttributes<HTMLElement> {
  component?: ElementType;
  onIntersect?: (entry: IntersectionObserverEntry, isIntersecting: boolean) => void;
  onVisible?: () => void;
  /** Handlers named `…Once` are called at most once, however often the element scrolls in and out of view. */
  onVisibleOnce?: () => void;
  onHidden?: () => void;
  onHiddenOnce?: () => void;
  threshold?: number | number[];
  root?: Element | Document | null;
  rootMargin?: string;
  forwardRef?: Ref<HTMLElement>;
  /** Called with a counter's name, once per page load, if the browser doesn't support `IntersectionObserver`. */
  sendUnsupported?: (counter: string) => void;
}

const reportUnsupported = once((send: (counter: string) => void) =>
  send('intersection_observer_not_supported'),
);

/** Calls its handlers initially, and when its element scrolls into or out of view. */
export function IntersectionWrapper({
  component: Component = 'div',
  onIntersect,
  onVisible,
  onVisibleOnce,
  onHidden,
  onHiddenOnce,
  threshold,
  root,
  rootMargin,
  forwardRef,
  sendUnsupported,
  ...props
}: IntersectionWrapperProps) {
  const ref = useRef<HTMLElement>(null);
  const handlers = useLatest({ onIntersect, onVisible, onVisibleOnce, onHidden, onHiddenOnce });

  useEffect(() => {
    if (!('IntersectionObserver' in window)) {
      if (sendUnsupported) reportUnsupported(sendUnsupported);
      return;
    }
    const showOnce = once(() => handlers.current.onVisibleOnce?.());
    const hideOnce = once(() => handlers.current.onHiddenOnce?.());
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry) return;
        const { width, height } = entry.intersectionRect;
        // Some old browsers don't support `isIntersecting`.
        const isIntersecting = entry.isIntersecting ?? (width > 0 && height > 0);
        handlers.current.onIntersect?.(entry, isIntersecting);
        if (isIntersecting) {
          handlers.current.onVisible?.();
          showOnce();
        } else {
          handlers.current.onHidden?.();
          hideOnce();
        }
      },
      { threshold, root, rootMargin },
    );
    if (ref.current) observer.observe(ref.current);
    return () => observer.disconnect();
  }, []);

  return <Component {...props} ref={useMergeRefs(ref, forwardRef)} />;
}
