import { BridgeEventType } from '@quillon-core/bridge';
import { useBridgeSubscription } from '../../../hooks/useBridgeSubscription';
import { useRefCallback } from '../../../utils/useRefCallback';

/** Scrolls a container to the top when the host's calendar tab is pressed again. Returns a `useRefCallback` pair. */
export function useScrollOnTabPressed() {
  const [container, setContainer] = useRefCallback<HTMLDivElement>();
  useBridgeSubscription(
    BridgeEventType.TabPressed,
    () => container.current?.scrollTo({ top: 0, left: 0, behavior: 'smooth' }),
    [container],
  );
  return [container, setContainer] as const;
}
