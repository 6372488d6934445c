import { useCallback, useEffect, useState } from 'react';

const isEveryTruthy = (conditions: readonly unknown[]): boolean => conditions.every(Boolean);

/**
 * Calls `callback` once, as soon as the conditions are met. Returns a reset function, after which `callback` is called
 * once again, immediately if the conditions are still met. The number of conditions must not change.
 */
export function useEffectEveryOnce<Condition>(
  callback: () => void,
  conditions: readonly Condition[] = [],
  conditionsChecker: (conditions: readonly Condition[]) => boolean = isEveryTruthy,
): () => void {
  const [isCalled, setCalled] = useState(false);
  useEffect(() => {
    if (isCalled || !conditionsChecker(conditions)) return;
    setCalled(true);
    callback();
  }, [...conditions, isCalled]);
  return useCallback(() => setCalled(false), []);
}
