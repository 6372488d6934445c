/*
 * Renders descriptions with hostile or misleading markup and checks that the readable text stays
 * while the elements and attributes in question are gone from the DOM.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { HTMLDescription } from './HTMLDescription';

test('markup shows without anything that could run', async () => {
  const value =
    '<b onclick="alert(1)">День города</b><script>alert(1)</script><a href="javascript:alert(1)">Салют</a>';
  const { container, getByText } = await render(<HTMLDescription value={value} />);
  // Waits for the text, so that the check below can't pass on an empty container.
  await expect.element(getByText('День города')).toBeVisible();
  expect(container.querySelector('script, [onclick], [href]')).toBeNull();
});

test('markup can neither lie over the page nor ask for a password', async () => {
  const value = `<style>p { position: fixed; inset: 0 }</style>
    <svg overflow="visible"><a href="https://example.com"><rect y="-1000" width="3000" height="3000" /></a></svg>
    <math><mpadded voffset="1000px"><mtext>Сессия истекла</mtext></mpadded></math>
    <p style="position: fixed; inset: 0" class="popup">Вход</p>
    <dialog open>Сессия истекла</dialog>
    <form action="https://example.com"><label>Пароль <input type="password"></label><button>Войти</button></form>`;
  const { container, getByText } = await render(<HTMLDescription value={value} />);
  await expect.element(getByText('Вход')).toBeVisible();
  // The search starts at the paragraph's parent, because the field around the markup has classes
  // of its own that would match `[class]`.
  const markup = getByText('Вход').element().parentElement!;
  expect(markup.querySelector('style, [style], [class], svg, math, dialog, form, input, button')).toBeNull();
  // Removing only the `<style>` tag could leave its rules behind as visible text, which this would
  // catch.
  expect(container.textContent).not.toContain('position');
});
