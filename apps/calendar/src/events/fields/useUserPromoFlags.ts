import { getNumberFromStorage, getStorage, type KeyValueStorage } from '@quillon-core/bridge';
import { useEffect, useMemo, useState } from 'react';
import { useVantrel } from '../../hooks/useVantrel';

interface Options {
  flagName: string;
  /** In how many forms the promotion shows. */
  showLimit?: number;
  /** How often the user does what it promotes until it has served its purpose. */
  targetLimit?: number;
}

interface Counts {
  storage: KeyValueStorage;
  shown: number;
  done: number;
}

const nothing = () => {};

/** Whether a promotion is still due, as counted on this device. What a form counts holds for the forms after it. */
export function useUserPromoFlags({ flagName, showLimit = 2, targetLimit = 1 }: Options) {
  const logger = useVantrel();
  const [counts, setCounts] = useState<Counts>();
  // The names are the wrong way round, and devices hold counts under them.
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
    // Without a storage there is no promotion, and nobody misses it.
    readCounts().catch(nothing);
  }, [logger, shownKey, doneKey]);

  return useMemo(() => {
    if (!counts) return { needShow: false, onShow: nothing, onTargetComplete: nothing };
    const { storage, shown, done } = counts;
    const store = (key: string, count: number) => () => {
      storage.setItem(key, String(count)).catch(nothing);
    };
    return {
      needShow: done < targetLimit && shown < showLimit,
      onShow: store(shownKey, shown + 1),
      onTargetComplete: store(doneKey, done + 1),
    };
  }, [counts, shownKey, doneKey, showLimit, targetLimit]);
}
