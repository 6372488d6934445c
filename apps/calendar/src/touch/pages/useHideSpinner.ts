import { send } from '@quillon-core/bridge';
import { useEffect } from 'react';

/** Tells the host that a page is ready to be seen as soon as it opens. */
export function useHideSpinner(): void {
  useEffect(() => {
    send('HideSpinner');
  }, []);
}
