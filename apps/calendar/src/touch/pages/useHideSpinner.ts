import { send } from '@quillon-core/bridge';
import { useEffect } from 'react';

/** Makes the host hide its spinner as soon as the page mounts. */
export function useHideSpinner(): void {
  useEffect(() => {
    send('HideSpinner');
  }, []);
}
