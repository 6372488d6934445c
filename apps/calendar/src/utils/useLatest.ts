import { type RefObject, useLayoutEffect, useRef } from 'react';

/** Returns a ref to the value of the latest render, for code that runs later: a stable handler, a retry, a timer. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
