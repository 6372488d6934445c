import { type RefObject, useLayoutEffect, useRef } from 'react';

/** The value of the latest drawing, for what runs later than that: a handler that is kept, a retry, a timer. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
