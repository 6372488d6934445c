import { useCallback, useEffect, useState } from 'react';

const isEveryTruthy = (conditions: readonly unknown[]): boolean => conditions.every(Boolean);

/**
 * Calls back once, as soon as the conditions hold. The function that comes back arms it again: if they still hold, the
 * next call comes at once. The number of conditions must not change.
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
