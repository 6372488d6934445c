import { useMemo, useState } from 'react';

/** An on/off state; its three functions stay the same for the component's whole life. */
export function useToggleState(initial = false) {
  const [isOn, setOn] = useState(initial);
  const actions = useMemo(
    () => ({
      on: () => setOn(true),
      off: () => setOn(false),
      toggle: () => setOn((current) => !current),
    }),
    [],
  );
  return { isOn, isOff: !isOn, ...actions };
}
