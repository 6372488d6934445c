import { BridgeEventType, send } from '@quillon-core/bridge';
import { useEffect } from 'react';
import { useLocation } from 'wouter';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';
import { useCommonServices } from '../services/container';
import { useRetryUnanswered } from './useRetryUnanswered';

/** What goes on under every page. */
export function Hooks() {
  const { commonServices } = useCommonServices();
  const [path] = useLocation();

  useEffect(() => {
    commonServices?.loggerService.log.add('location change', { l: window.location.href });
  }, [path]);

  useBridgeSubscription(BridgeEventType.Ping, () => send('Pong'));
  useRetryUnanswered();
  return null;
}
