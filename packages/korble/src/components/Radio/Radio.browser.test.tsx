/*
 * Checks that a group mixing controlled and uncontrolled radios never looks as if two were chosen.
 * It reads the computed colours instead of `checked`, because the mark is drawn by CSS.
 */
import { useState } from 'react';
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Radio from './Radio';

/**
 * Collects the calls of all four radios in one list, so their order can be checked too.
 */
const onChange = vi.fn();

/** The first two radios are controlled. The third one isn't, so only the browser clears it. */
function Range() {
  const [range, setRange] = useState('one');
  const choose = (name: string) => (checked: boolean) => {
    onChange(name, checked);
    setRange(name);
  };
  return (
    <>
      <Radio name="range" label="one" checked={range === 'one'} onChange={choose('one')} />
      <Radio name="range" label="following" checked={range === 'following'} onChange={choose('following')} />
      <Radio name="range" label="all" onChange={choose('all')} />
      <Radio name="range" label="never" disabled onChange={choose('never')} />
    </>
  );
}

/** The labels of the radios that look chosen. */
const getChosen = () =>
  [...document.querySelectorAll('label')]
    .filter((label) => {
      // The inner circle's border is transparent until its input is checked.
      const fill = label.querySelector('input + div')!;
      return getComputedStyle(fill).borderTopColor !== 'rgba(0, 0, 0, 0)';
    })
    .map((label) => label.textContent);

it('shows exactly one chosen radio in a group, whether the user or the owner chose it', async () => {
  await render(<Range />);
  expect(getChosen()).toEqual(['one']);
  // The second click on "all" changes nothing, so the browser fires no event and the call list
  // holds "all" once.
  for (const name of ['all', 'all', 'following']) {
    await page.getByText(name).click();
    expect(getChosen()).toEqual([name]);
  }
  // The arrow key moves the choice from "following" back to "one", as in any native group.
  await userEvent.keyboard('{ArrowUp}');
  // `force` skips the wait for an enabled element; the disabled radio must ignore the click.
  await page.getByText('never').click({ force: true });
  expect(getChosen()).toEqual(['one']);
  expect(onChange.mock.calls).toEqual([
    ['all', true],
    ['following', true],
    ['one', true],
  ]);
});
