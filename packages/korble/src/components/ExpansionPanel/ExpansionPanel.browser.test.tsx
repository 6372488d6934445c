/*
 * Tests the items and the panel in a browser, because the results depend on real layout and
 * transitions. Whether an item is unfolded is read from the height of its body, which is 0 when
 * folded. The two spies are shared by the tests.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import ExpansionItem, { type ExpansionItemProps } from './ExpansionItem';
import ExpansionPanel, { type ExpansionPanelProps } from './ExpansionPanel';

const onToggle = vi.fn();
const onTransitionEnd = vi.fn();

// The tests compare whole lists of calls, so calls left from an earlier test would break them.
beforeEach(() => vi.clearAllMocks());

/**
 * Finds the first body only, for tests that render a single item.
 */
const getBody = () => document.querySelector<HTMLElement>('[data-test-id="expansion-item-body"]')!;
const getHeights = () =>
  [...document.querySelectorAll('[data-test-id="expansion-item-body"]')].map((body) => body.clientHeight);
const click = (text: string) => page.getByText(text, { exact: true }).click();

const item = (props: ExpansionItemProps) => (
  <ExpansionItem header="header" contentBordered={false} contentWrapperPadding="small" {...props} />
);
const Content = ({ height = 100 }) => <div style={{ height }} />;

it('unfolds and folds with an animation, and then follows the height of its content', async () => {
  // `unfolded: true` is ignored here, since the item has neither `onToggle` nor `emptyBody`. It
  // starts folded, with a height of 0.
  const draw = (height: number) =>
    item({ unfolded: true, onTransitionEnd, children: <Content height={height} /> });
  const { rerender } = await render(draw(100));
  expect(getBody().clientHeight).toBe(0);

  await click('header');
  // Only the height animates on the body itself. The opacity and the transform belong to the
  // wrapper inside it.
  expect(getBody().getAnimations()).toHaveLength(1);
  // One call each for the height, the opacity and the transform.
  await vi.waitFor(() => expect(onTransitionEnd).toHaveBeenCalledTimes(3));
  const unfolded = getBody().clientHeight;
  expect(unfolded).toBeGreaterThanOrEqual(100);
  // The height is "auto" by now, so 50px more content makes the body 50px taller at once.
  await rerender(draw(150));
  expect(getBody().clientHeight).toBe(unfolded + 50);

  await click('header');
  // Folding starts from the current height, so the body is not at 0 right after the click.
  expect(getBody().clientHeight).toBeGreaterThan(0);
  await vi.waitFor(() => expect(onTransitionEnd).toHaveBeenCalledTimes(6));
  expect(getBody().clientHeight).toBe(0);
  expect(onTransitionEnd.mock.calls.flat()).toEqual([true, true, true, false, false, false]);
});

// The columns are the name, the props, whether the item is unfolded after the click, and the
// values reported. The props never change after the click, so a controlled item has to stay as it
// was.
it.each<[string, ExpansionItemProps, boolean, unknown[]]>([
  ['it is controlled and unfolded', { onToggle, unfolded: true }, true, [false]],
  ['it is controlled and folded', { onToggle }, false, [true]],
  ['it is always unfolded (`statical`)', { onToggle, statical: true }, true, [false]],
  ['it is disabled', { onToggle, disabled: true, unfolded: true }, true, []],
])('stays as it is when %s', async (_, props, isUnfolded, reports) => {
  await render(item({ ...props, children: <Content /> }));
  // A direct DOM click reaches the handler even where the disabled style turns off pointer events.
  document.querySelector<HTMLElement>('[data-test-id="expansion-item-header"]')!.click();
  expect(onToggle.mock.calls.flat()).toEqual(reports);
  expect(getBody().clientHeight > 0).toBe(isUnfolded);
});

/**
 * Its type is not `ExpansionItem` itself, so the panel has to recognise it through
 * `NakedComponent`.
 */
const DecoratedItem = Object.assign((props: ExpansionItemProps) => <ExpansionItem {...props} />, {
  NakedComponent: ExpansionItem,
});

/**
 * The text row at the end is not an item and has to pass through the panel untouched.
 */
const panel = (props: ExpansionPanelProps) => (
  <ExpansionPanel {...props}>
    <ExpansionItem key="a" header="a" unfolded content={<Content />} onToggle={onToggle} />
    <ExpansionItem key="b" header="b" unfolded content={<Content />} />
    <DecoratedItem key="c" header="c" content={<Content />} />
    other row
  </ExpansionPanel>
);

// Items "a" and "b" both start unfolded, even without `multiple`. Clicking "b" folds only "b".
// Clicking "c" then folds "a" in the first case and leaves it unfolded in the second.
it.each([
  [false, [false, false, true]],
  [true, [true, false, true]],
])('unfolds the items of a panel: multiple %s', async (multiple, expected) => {
  await render(panel({ multiple }));
  const getUnfolded = () => getHeights().map((height) => height > 0);
  expect(getUnfolded()).toEqual([true, true, false]);
  await click('b');
  await vi.waitFor(() => expect(getUnfolded()).toEqual([true, false, false]));
  await click('c');
  await vi.waitFor(() => expect(getUnfolded()).toEqual(expected));
  // The panel puts its own handler in place of the one given to "a".
  expect(onToggle).not.toHaveBeenCalled();
});

it('does not manage the items of a manual panel', async () => {
  await render(panel({ manual: true }));
  await click('a');
  expect(onToggle).toHaveBeenCalledExactlyOnceWith(false);
});

it('throws if an item has no key, unless the panel is manual', async () => {
  const items = (manual: boolean) => (
    <ExpansionPanel manual={manual}>
      <ExpansionItem header="no key" />
    </ExpansionPanel>
  );
  // A manual panel accepts the same item without a key.
  await render(items(true));
  // Silences the console output for the error that is expected below.
  const onError = vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(render(items(false))).rejects.toThrow('You must specify the key property of ExpansionItem');
  onError.mockRestore();
});

it('toggles with the keyboard, but ignores keys pressed in controls in its header', async () => {
  const header = (
    <>
      header <input />
    </>
  );
  await render(item({ header, onToggle }));
  // Tab focuses the header, where Enter and the space each toggle. The second Tab moves to the
  // input, where the space is typed and neither key toggles. Both reports are true because
  // `unfolded` is never passed back.
  await userEvent.keyboard('{Tab}{Enter} {Tab} {Enter}');
  expect(onToggle.mock.calls).toEqual([[true], [true]]);
  await expect.element(page.getByRole('textbox')).toHaveValue(' ');
});
