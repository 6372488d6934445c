import { useCallback, useEffect, useState } from 'react';

/** Whether past rows are folded into their bar. A new `initial` value folds or unfolds them again. */
export function usePastEventBarVisibleState(initial: boolean) {
  const [pastEventBarVisible, setVisible] = useState(initial);
  useEffect(() => setVisible(initial), [initial]);
  const hidePastEventBar = useCallback(() => setVisible(false), []);
  return { pastEventBarVisible, hidePastEventBar };
}
