import { getNumberFromStorage, getStorage, type KeyValueStorage } from '@quillon-core/bridge';
import { useEffect, useMemo, useState } from 'react';
import { useVantrel } from '../../hooks/useVantrel';

interface Options {
  flagName: string;
  /** The number of forms in which the promotion is shown. */
  showLimit?: number;
  /** How many times `onTargetComplete` is called until the promotion is no longer shown. */
  targetLimit?: number;
}

interface Counts {
  storage: KeyValueStorage;
  shown: number;
  done: number;
}

const noop = () => {};

/** Returns whether to show a promotion, based on counts on this device. New counts only affect forms opened later. */
export function useUserPromoFlags({ flagName, showLimit = 2, targetLimit = 1 }: Options) {
  const logger = useVantrel();
  const [counts, setCounts] = useState<Counts>();
  // The names are swapped, but can't be changed because devices already store counts under them.
  const shownKey = `${flagName}-target`;
  const doneKey = `${flagName}-show`;

  useEffect(() => {
    const readCounts = async () => {
      const storage = await getStorage(logger);
      const [shown, done] = await Promise.all([
        getNumberFromStorage(storage, shownKey),
        getNumberFromStorage(storage, doneKey),
      ]);
      setCounts({ storage, shown, done });
    };
    // If the storage isn't available, the promotion isn't shown.
    readCounts().catch(noop);
  }, [logger, shownKey, doneKey]);

  return useMemo(() => {
    if (!counts) return { needShow: false, onShow: noop, onTargetComplete: noop };
    const { storage, shown, done } = counts;
    const store = (key: string, count: number) => () => {
      storage.setItem(key, String(count)).catch(noop);
    };
    return {
      needShow: done < targetLimit && shown < showLimit,
      onShow: store(shownKey, shown + 1),
      onTargetComplete: store(doneKey, done + 1),
    };
  }, [counts, shownKey, doneKey, showLimit, targetLimit]);
}
