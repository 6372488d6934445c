/*
 * Runs the hooks in a real browser, since they depend on layout, transitions, pointer events and
 * computed styles. Hooks that need an element or a key handler are mounted through the small
 * components below; the others run through `renderHook`. Results that arrive with a later render
 * or a finished transition are polled, while effects of a layout effect are checked at once.
 */
import { useRef } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render, renderHook } from 'vitest-browser-react';
import { useCollapse } from './useCollapse';
import { useCyclicIndex } from './useCyclicIndex';
import { useDefaultValue } from './useDefaultValue';
import { useHover } from './useHover';
import { useOnESC } from './useOnESC';
import { usePortal } from './usePortal';
import { useSizeX } from './useSizeX';
import { useThemeVar } from './useThemeVar';

function List({
  limit,
  start,
  onSelect,
}: {
  limit: number;
  start: number;
  onSelect?: (index: number) => void;
}) {
  // The empty slot skips the setter, as only the keys move the index here.
  const [index, , onKeyDown] = useCyclicIndex({
    limit,
    initialValue: start,
    onSelect: onSelect ?? (() => {}),
  });
  return (
    <button type="button" onKeyDown={onKeyDown}>
      {index}
    </button>
  );
}

/**
 * Both transitions are needed: the end of the height transition sets the height to "auto" after
 * opening, and the end of the opacity transition hides the overflow after closing.
 */
function Block({ open }: { open: boolean }) {
  const collapsedBlock = useRef<HTMLDivElement>(null);
  const contentWrapper = useRef<HTMLDivElement>(null);
  const { onTransitionEnd } = useCollapse({ collapsedBlock, contentWrapper, open });
  return (
    <div
      ref={collapsedBlock}
      data-testid="block"
      onTransitionEnd={onTransitionEnd}
      style={{ transition: 'height 0.05s, opacity 0.05s', opacity: open ? 1 : 0 }}
    >
      <div ref={contentWrapper} style={{ height: 60 }} />
    </div>
  );
}

function Hovered({ force }: { force?: boolean }) {
  const ref = useRef<HTMLButtonElement>(null);
  const [isHovered] = useHover({ ref, forceValue: force });
  return (
    <button type="button" ref={ref}>
      {String(isHovered)}
    </button>
  );
}

describe('useCyclicIndex', () => {
  // From -1, ArrowUp gives (-1 - 1 + 3 + 1) % 3 = 2, the last item; without the extra 1 it would
  // be 1. An index beyond the list wraps too: (7 + 1) % 3 = 2. An empty list keeps its index,
  // since a remainder by 0 would be NaN.
  it.each([
    [3, -1, 'ArrowDown', 0],
    [3, -1, 'ArrowUp', 2],
    [3, 2, 'ArrowDown', 0],
    [3, 0, 'ArrowUp', 2],
    [3, 7, 'ArrowDown', 2],
    [0, -1, 'ArrowDown', -1],
    [0, 1, 'ArrowUp', 1],
  ])('in a list of %s items, from index %s, %s moves to %s', async (limit, start, key, index) => {
    const screen = await render(<List limit={limit} start={start} />);
    // React listens at the root, so the event must bubble, and `defaultPrevented` can become true
    // only on a cancelable event.
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true });
    screen.getByRole('button').element().dispatchEvent(event);
    await expect.element(screen.getByRole('button')).toHaveTextContent(String(index));
    expect(event.defaultPrevented).toBe(true);
  });

  it('selects the highlighted item only', async () => {
    const onSelect = vi.fn();
    const screen = await render(
      <>
        <List limit={3} start={-1} onSelect={onSelect} />
        <List limit={3} start={1} onSelect={onSelect} />
      </>,
    );
    // `dispatchEvent` returns false if a handler prevented the default, hence the negation. The
    // first list has index -1 and leaves Enter to the browser.
    const prevented = screen
      .getByRole('button')
      .elements()
      .map(
        (element) =>
          !element.dispatchEvent(
            new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }),
          ),
      );
    expect(prevented).toEqual([false, true]);
    expect(onSelect).toHaveBeenCalledExactlyOnceWith(1);
  });
});

it('useCollapse animates between nothing and the height of the content', async () => {
  const screen = await render(<Block open={false} />);
  const block = screen.getByTestId('block').element() as HTMLElement;
  expect([block.style.height, block.style.overflow]).toEqual(['0px', 'hidden']);

  await screen.rerender(<Block open />);
  expect(block.style.height).toBe('60px');
  // The style already holds the target, but the transition has only begun, so the measured height
  // lags behind it.
  expect(block.getBoundingClientRect().height).toBeLessThan(60);
  await expect.poll(() => block.style.height).toBe('auto');

  await screen.rerender(<Block open={false} />);
  // The hook first replaces "auto" with 60px and forces a layout, because a transition can't start
  // from "auto". Only then does it set 0.
  expect(block.style.height).toBe('0px');
  expect(block.getBoundingClientRect().height).toBeGreaterThan(0);
  await expect.poll(() => block.style.overflow).toBe('hidden');
});

it('useOnESC recognises older names of the key, and does nothing while it is switched off', async () => {
  const onEsc = vi.fn();
  const press = (init: KeyboardEventInit) => document.dispatchEvent(new KeyboardEvent('keydown', init));
  const { rerender } = await renderHook((isOn: boolean = true) =>
    useOnESC({ onEsc, shouldAddListener: isOn }),
  );
  press({ key: 'Escape' });
  press({ key: 'Esc' });
  // Without a `key`, the hook falls back on `keyCode`.
  press({ keyCode: 27 });
  press({ key: 'a' });
  expect(onEsc).toHaveBeenCalledTimes(3);
  await rerender(false);
  press({ key: 'Escape' });
  expect(onEsc).toHaveBeenCalledTimes(3);
});

it('useHover follows the pointer unless `forceValue` is set', async () => {
  const screen = await render(<Hovered />);
  await userEvent.hover(screen.getByRole('button'));
  await expect.element(screen.getByRole('button')).toHaveTextContent('true');
  // The pointer is still over the button, so the false comes from `forceValue`; only null or
  // undefined would let the real state through.
  await screen.rerender(<Hovered force={false} />);
  await expect.element(screen.getByRole('button')).toHaveTextContent('false');
});

it('useDefaultValue remembers a change made while it was controlled', async () => {
  const onChange = vi.fn();
  const { result, rerender, act } = await renderHook(({ owned }: { owned?: number } = { owned: 1 }) =>
    useDefaultValue({ defaultValue: 0, valueFromProps: owned, onChange }),
  );
  // The setter reports 2 and stores it, but the prop still wins, so the value stays 1 until the
  // owner stops passing it.
  await act(() => result.current[1](2));
  expect(result.current[0]).toBe(1);
  expect(onChange).toHaveBeenCalledExactlyOnceWith(2);
  // The empty object leaves `owned` undefined; passing undefined itself would bring back the
  // default of 1.
  await rerender({});
  expect(result.current[0]).toBe(2);
});

it('usePortal shares one hidden element per id and removes it on unmount', async () => {
  const first = await renderHook(() => usePortal({ id: 'portal-m' }));
  const second = await renderHook(() => usePortal({ id: 'portal-m' }));
  expect(second.result.current).toBe(first.result.current);
  expect(document.querySelectorAll('#portal-m')).toHaveLength(1);
  // The second hook found the element in the page and added nothing, so its unmount removes
  // nothing. The first one added it and takes it away.
  await second.unmount();
  expect(first.result.current.isConnected).toBe(true);
  await first.unmount();
  expect(first.result.current.isConnected).toBe(false);
});

it('useSizeX writes lengths for numbers only', async () => {
  const { result } = await renderHook(() => [useSizeX(2.5), useSizeX(0), useSizeX('4')]);
  expect(result.current).toEqual([
    'calc(var(--orvelui--x1, 4px) * 2.5)',
    'calc(var(--orvelui--x1, 4px) * 0)',
    null,
  ]);
});

it('useThemeVar falls back on tones and light colours, not on other tokens', async () => {
  const names = ['tone_value_hover', 'color_background_accent', 'color_button_contrast', 'opacity_disable'];
  // Calling hooks in a loop works here because the list of names is the same on every render.
  const { result } = await renderHook(() => names.map((name) => useThemeVar({ name: `--orvelui--${name}` })));
  expect(result.current).toEqual([0.04, '#005FF9', '#FFFFFF', undefined]);
});
