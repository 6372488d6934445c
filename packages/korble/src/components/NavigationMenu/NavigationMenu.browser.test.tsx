/*
 * Checks which entry is highlighted after clicks and after changes of props. The highlight is read
 * from the computed font weight, so the tests don't depend on class names.
 */
import type { ComponentProps } from 'react';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import NavigationMenu from './NavigationMenu';

const items = ['first', 'second', 'third'].map((text) => ({ text }));
/**
 * Shared by the tests and not reset, hence the check of the last call only.
 */
const onClick = vi.fn();
const draw = (props: Partial<ComponentProps<typeof NavigationMenu>>) => (
  <NavigationMenu items={items} onClick={onClick} {...props} />
);

/** The texts of the highlighted entries. */
const getActive = () =>
  [...document.querySelectorAll('[data-test-id="item-text"] > *')]
    .filter((text) => Number(getComputedStyle(text).fontWeight) >= 600)
    .map((text) => text.textContent);

it('moves the highlight to the clicked entry and reports it', async () => {
  await render(draw({}));
  expect(getActive()).toEqual(['first']);
  await page.getByText('third').click();
  expect(getActive()).toEqual(['third']);
  // The index counts from 0, so the third entry reports 2.
  expect(onClick).toHaveBeenLastCalledWith(2, expect.objectContaining({ type: 'click' }));
});

it('highlights `activeItem` regardless of clicks, or the first entry if there is no such index', async () => {
  const { rerender } = await render(draw({ activeItem: 1 }));
  await page.getByText('third').click();
  expect(getActive()).toEqual(['second']);
  await rerender(draw({ activeItem: 5 }));
  expect(getActive()).toEqual(['first']);
  // The index is still out of range, but the first entry is new, and the highlight has to follow
  // it.
  await rerender(draw({ activeItem: 5, items: [{ text: 'other' }, ...items.slice(1)] }));
  expect(getActive()).toEqual(['other']);
});
