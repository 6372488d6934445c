/*
 * Renders small components and hooks to check when refs are set and cleared, and when effects and
 * callbacks run again. Mocks record the calls, and each test rerenders or unmounts to cause the
 * next one.
 */
import { type Ref, useEffect } from 'react';
import { expect, it, vi } from 'vitest';
import { render, renderHook } from 'vitest-browser-react';
import { useEffectEveryOnce } from './useEffectEveryOnce';
import { useMergeRefs } from './useMergeRefs';
import { useRefCallback } from './useRefCallback';

/**
 * Reports the id of its current element from an effect that depends on the `ref` object alone, so
 * a rerender runs the effect again only if `useRefCallback` returns a different `ref`. The `key`
 * makes React replace the div when the id changes, where it would otherwise update the same
 * element. Without an id, no div is rendered.
 */
function Observed({ id, onElement }: { id?: string; onElement: (id?: string) => void }) {
  const [ref, setElement] = useRefCallback<HTMLDivElement>();
  useEffect(() => onElement(ref.current?.id), [ref]);
  return id && <div key={id} id={id} ref={setElement} />;
}

it('useRefCallback runs effects again when the element changes', async () => {
  const onElement = vi.fn();
  const { rerender } = await render(<Observed id="a" onElement={onElement} />);
  expect(onElement).toHaveBeenLastCalledWith('a');
  onElement.mockClear();
  await rerender(<Observed id="a" onElement={onElement} />);
  // The same id keeps the same element, so `ref` must stay the same object too.
  expect(onElement).not.toHaveBeenCalled();
  await rerender(<Observed id="b" onElement={onElement} />);
  expect(onElement).toHaveBeenLastCalledWith('b');
  await rerender(<Observed onElement={onElement} />);
  expect(onElement).toHaveBeenLastCalledWith(undefined);
});

const Merged = ({ refs }: { refs: (Ref<HTMLDivElement> | undefined)[] }) => (
  <div ref={useMergeRefs(...refs)} />
);

it('useMergeRefs sets all refs, and clears them on unmount', async () => {
  const record = { current: null as HTMLDivElement | null };
  const plain = vi.fn();
  const detach = vi.fn();
  // Covers an object ref, a missing ref, a callback that returns nothing and must get null on
  // unmount, and a callback that returns a cleanup function, which must then be called.
  const { unmount } = await render(<Merged refs={[record, undefined, plain, () => detach]} />);
  expect(record.current).toBeInstanceOf(HTMLDivElement);
  expect(plain).toHaveBeenLastCalledWith(record.current);
  await unmount();
  expect(record.current).toBeNull();
  expect(plain).toHaveBeenLastCalledWith(null);
  expect(detach).toHaveBeenCalled();
});

it('useEffectEveryOnce calls back once when all conditions hold, and again after a reset', async () => {
  const callback = vi.fn();
  const { result, rerender, act } = await renderHook(
    (isLoaded?: boolean) => useEffectEveryOnce(callback, [true, isLoaded]),
    { initialProps: false },
  );
  expect(callback).not.toHaveBeenCalled();
  // The conditions hold, fail and hold again, yet the callback runs just once.
  await rerender(true);
  await rerender(false);
  await rerender(true);
  expect(callback).toHaveBeenCalledTimes(1);
  // The hook returns its reset function. The conditions still hold, so the reset leads to a second
  // call without a rerender by the test.
  await act(() => result.current());
  expect(callback).toHaveBeenCalledTimes(2);
});
