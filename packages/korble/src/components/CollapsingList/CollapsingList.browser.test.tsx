/*
 * Checks that pressing the title toggles the list, by polling its computed opacity until the
 * transition has ended.
 */
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import CollapsingList from './CollapsingList';

it('toggles when its title is pressed, and ignores isInitialOpen after mounting', async () => {
  const draw = (isInitialOpen: boolean) => (
    <CollapsingList testId="list" title="title" isInitialOpen={isInitialOpen}>
      content
    </CollapsingList>
  );
  const { rerender } = await render(draw(false));
  const list = document.querySelector('[data-test-id="list-inner-elements"]')!;
  const waitForOpacity = (opacity: string) =>
    vi.waitFor(() => expect(getComputedStyle(list).opacity).toBe(opacity));
  await waitForOpacity('0');
  await page.getByText('title').click();
  await waitForOpacity('1');
  // The list is open now, so a prop that still had effect would close it.
  await rerender(draw(false));
  await waitForOpacity('1');
  // The title was focused by the click, so the key reaches it.
  await userEvent.keyboard(' ');
  await waitForOpacity('0');
});
