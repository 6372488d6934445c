/*
 * Runs the select in a real browser and checks what users see and what `onChange` reports. The
 * first tests cover what both variants share: which one is rendered, their height and how they
 * show a value. Two groups follow, one for the touch variant's native element and one for the
 * desktop variant's menu, driven by key presses and clicks. Tests that check reports read them
 * from a shared mock, which is emptied after each test. They often compare the whole sequence at
 * the end, so an unwanted extra report fails them too.
 */
import { useState } from 'react';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Select from './Select';
import type { OptionData, SelectProps } from './SelectProps';

const onChange = vi.fn();
/**
 * Flattens one level only, so a report with `multi` stays an array: the calls `[[5]]` become
 * `[5]`, and `[[['a', '5']]]` becomes `[['a', '5']]`.
 */
const getReports = () => onChange.mock.calls.flat();

// Calls left in the mock would show up in the next test's reports, and the variant test leaves a
// narrow window in which later selects would render the touch variant.
afterEach(async () => {
  onChange.mockReset();
  await page.viewport(1024, 700);
});

const testId = (id: string) => document.querySelector<HTMLElement>(`[data-test-id="${id}"]`);
const getItem = (value: string) => testId(`select-value:${value}`)!;
const isMenuOpen = () => testId('select-menu-wrapper') !== null;
/**
 * Options never get the DOM focus here. It stays on the combobox, whose `aria-activedescendant`
 * holds the id of the focused option. The result is null without that attribute.
 */
const getFocused = () => {
  const id = page.getByRole('combobox').element().getAttribute('aria-activedescendant');
  return id && document.getElementById(id)!.textContent;
};
const press = (keys: string) => userEvent.keyboard(keys);

/**
 * Each entry covers a different case: `b` has a `text` instead of a label and is disabled, and `c`
 * shows a shorter label once chosen. The numeric 5 tells the variants apart, because touch reports
 * `'5'` and desktop 5.
 */
const options: OptionData[] = [
  { value: 'a', label: 'A' },
  { value: 'b', text: 'B', disabled: true },
  { hr: true },
  { value: 'c', label: 'C', shortLabel: 'c!' },
  { value: 5, label: 'Five', pin: true },
];

/**
 * `props` comes last, so a test can replace the default options. The paragraph is a target for
 * presses outside the select, and the button is the next stop for the Tab key.
 */
const draw = (props: SelectProps) =>
  render(
    <div style={{ padding: 40 }}>
      <p>elsewhere</p>
      <Select testId="x" options={options} onChange={onChange} {...props} />
      <button type="button">next</button>
    </div>,
  );

/** Renders the menu into an element that it moves onto the select when the menu opens. */
function Moving() {
  // Null during the first render. The ref callback then stores the element, and the resulting
  // second render passes it to the select.
  const [menuContainer, setContainer] = useState<Element | null>(null);
  // Set to the control's position as the menu opens, so the container moves at the very moment the
  // menu is being positioned.
  const [top, setTop] = useState(0);
  return (
    <>
      <div style={{ marginTop: 600 }}>
        <Select
          testId="x"
          options={options}
          autoFocus
          openOnFocus
          menuContainer={menuContainer}
          menuContainerTestId="menu"
          onOpenMenu={() => setTop(testId('x')!.getBoundingClientRect().top)}
        />
      </div>
      <div ref={setContainer} style={{ position: 'fixed', top, left: 0, width: 200 }} />
    </>
  );
}

it('renders the variant for the window, unless `responsive` is set', async () => {
  const { container } = await render(
    <>
      <Select />
      <Select responsive="touch" />
      <Select responsive="desktopS" />
    </>,
  );
  const getForms = () => [...container.querySelectorAll('select, input')].map(({ localName }) => localName);
  expect(getForms()).toEqual(['input', 'select', 'input']);
  // Only the first select follows the window. Polling is needed because the switch comes from a
  // media listener and a new render, not from the resize call itself.
  await page.viewport(400, 700);
  await expect.poll(getForms).toEqual(['select', 'select', 'input']);
});

it.each(['touch', 'desktopS'] as const)('gives enlarged text the room it needs: %s', async (responsive) => {
  const { container } = await render(<Select responsive={responsive} options={options} value="a" small />);
  // Simulates the large text of a web view, where line heights grow with the font.
  const elements = [...container.querySelectorAll<HTMLElement>('*')];
  // Heights are read before any is changed. Otherwise a child that inherits 20px would be read as
  // 40px after its parent was doubled, and would end up at 80px. A line height of `normal` gives
  // NaN, which the style setter ignores and the filter below drops.
  const lineHeights = elements.map((element) => 2 * Number.parseFloat(getComputedStyle(element).lineHeight));
  elements.forEach((element, index) => {
    element.style.lineHeight = `${lineHeights[index]}px`;
  });
  expect(elements[0]!.clientHeight).toBeGreaterThanOrEqual(Math.max(...lineHeights.filter(Number.isFinite)));
});

it.each(['touch', 'desktopS'] as const)('shows a value that cannot be picked: %s', async (responsive) => {
  // Neither entry has a value, so they also check that null selects the placeholder and not one of
  // them.
  const headings = [{ label: 'Heading', unselectable: true }, { hr: true }];
  const closed = { value: 'closed', label: 'Closed', unselectable: true };
  const draw = (value: string | null) => (
    <Select {...{ responsive, value }} options={[...headings, 'open', closed]} placeholder="Choose" />
  );
  const { container, rerender } = await render(draw('closed'));
  // Reads the selected option on touch. The desktop variant has no select element, so there the
  // text of the whole control counts.
  const getShown = () => container.querySelector('select')?.selectedOptions[0]?.text ?? container.textContent;
  expect(getShown()).toBe('Closed');
  await rerender(draw(null));
  expect(getShown()).toBe('Choose');
});

describe('on a touch screen', () => {
  const drawNative = async (props: SelectProps) => {
    const screen = await render(
      <Select responsive="touch" options={options} onChange={onChange} {...props} />,
    );
    const select = screen.container.querySelector('select')!;
    return {
      select,
      getShown: () => select.selectedOptions[0]?.text,
      // Merges with the props of the first render, not with those of the previous redraw. A prop
      // that is left out therefore returns to its initial value.
      redraw: (next: SelectProps) =>
        screen.rerender(
          <Select responsive="touch" options={options} onChange={onChange} {...props} {...next} />,
        ),
    };
  };

  it('offers the options without separators and reports a string', async () => {
    const { select } = await drawNative({ placeholder: 'Choose' });
    expect([...select.options].map(({ text }) => text)).toEqual(['Choose', 'A', 'B', 'C', 'Five']);
    await userEvent.selectOptions(select, 'Five');
    expect(getReports()).toEqual(['5']);
  });

  it('shows the latest choice, whether the user or the caller made it', async () => {
    const { select, getShown, redraw } = await drawNative({ value: 'a', placeholder: 'Choose' });
    expect(getShown()).toBe('A');
    await userEvent.selectOptions(select, 'C');
    // The same value again doesn't rerun the effect that sets `selectedIndex`, so the user's C
    // stays. The 5 below does rerun it: Five is at index 3 of the options, plus 1 for the
    // placeholder.
    await redraw({ value: 'a' });
    expect(getShown()).toBe('C');
    await redraw({ value: 5 });
    expect(getShown()).toBe('Five');
    await redraw({ value: null });
    expect(getShown()).toBe('Choose');
  });

  it('keeps the choice when options are added, removed and reordered', async () => {
    const { select, getShown, redraw } = await drawNative({ value: 'a' });
    await userEvent.selectOptions(select, 'C');
    await redraw({ options: ['new', ...options] });
    expect(getShown()).toBe('C');
    await redraw({ options: options.toReversed() });
    expect(getShown()).toBe('C');
    // Here `c` has no option yet. In the next redraw the value stays the same, and only the change
    // from missing to found makes the effect select it.
    await redraw({ options: ['new'], value: 'c' });
    await redraw({ options: ['new', ...options], value: 'c' });
    expect(getShown()).toBe('C');
  });

  it('reports all chosen values with `multi`', async () => {
    const { select } = await drawNative({ multi: true, placeholder: 'Choose' });
    await userEvent.selectOptions(select, ['A', 'Five']);
    expect(getReports()).toEqual([['a', '5']]);
  });
});

describe('on a desktop', () => {
  it('can be used with the keyboard alone', async () => {
    await draw({ defaultValue: 'a', tabIndex: 0 });
    await press('{Tab}{Enter}');
    expect(getFocused()).toBe('A');
    await press('{ArrowDown}');
    expect(getFocused()).toBe('C');
    await press('{ArrowDown}');
    expect(getFocused()).toBe('Five');
    await press('{Enter}');
    expect(isMenuOpen()).toBe(false);
    expect(testId('x-value:5')!.textContent).toBe('Five');

    // None of these keys may report anything: Escape leaves without choosing, and Backspace has no
    // effect without `clearable`. The single 5 in the final check proves it.
    await press(' {End}{Escape}{Backspace}');
    expect(isMenuOpen()).toBe(false);
    await press('{ArrowDown}{Tab}');
    expect(isMenuOpen()).toBe(false);
    expect(document.activeElement!.textContent).toBe('next');
    expect(getReports()).toEqual([5]);
  });

  it('opens and closes on a press, and closes on a press elsewhere even if it keeps the focus', async () => {
    const onOpenMenu = vi.fn();
    const onCloseMenu = vi.fn();
    const { container } = await draw({ openOnFocus: true, onOpenMenu, onCloseMenu });
    await userEvent.click(testId('x')!);
    expect(isMenuOpen()).toBe(true);
    await userEvent.click(testId('x')!);
    expect(isMenuOpen()).toBe(false);
    await userEvent.click(testId('x')!);
    // Keeps the browser from moving the focus, so no blur occurs and the press itself has to close
    // the menu.
    container.addEventListener('mousedown', (event) => event.preventDefault());
    await page.getByText('elsewhere').click();
    expect(isMenuOpen()).toBe(false);
    // The first and third clicks open the menu; the second click and the press elsewhere close it.
    expect([onOpenMenu, onCloseMenu].map(({ mock }) => mock.calls.length)).toEqual([2, 2]);
  });

  it('keeps the focused option while others are added and removed', async () => {
    const { rerender } = await draw({ tabIndex: 0 });
    // The root changes from the div of `draw` to a bare select, so the first call mounts a new
    // one. Later calls update it and keep its state.
    const redraw = (next: SelectProps['options']) =>
      rerender(<Select testId="x" tabIndex={0} options={next} onChange={onChange} />);
    await redraw(['b', 'c']);
    await press('{Tab}{Enter}{ArrowDown}');
    await redraw(['a', 'b', 'c']);
    expect(getFocused()).toBe('c');
    // Removes the focused option. Enter then has nothing to choose, and the next ArrowDown starts
    // again at the first option.
    await redraw(['a', 'b']);
    await press('{Enter}');
    expect(getReports()).toEqual([]);
    await press('{ArrowDown}{Enter}');
    expect(getReports()).toEqual(['a']);
  });

  it('always shows the `value` prop', async () => {
    const { rerender } = await draw({ value: 'a', placeholder: 'Choose' });
    await userEvent.click(testId('x')!);
    // `b` is disabled: the click reports nothing and leaves the menu open for the click on `c`.
    await userEvent.click(getItem('b'));
    await userEvent.click(getItem('c'));
    expect(getReports()).toEqual(['c']);
    expect(testId('x')!.textContent).toBe('A');
    await rerender(<Select testId="x" options={options} value={null} placeholder="Choose" />);
    expect(testId('x')!.textContent).toBe('Choose');
    await rerender(<Select testId="x" options={options} value="c" />);
    expect(testId('x')!.textContent).toBe('c!');
  });

  it('lets the user clear the choice only with `clearable`', async () => {
    await draw({ defaultValue: 'a', clearable: true, clearAllText: 'Clear' });
    await userEvent.click(testId('x')!);
    await page.getByText('Clear').click();
    await userEvent.click(testId('x')!);
    await userEvent.click(getItem('c'));
    await press('{Backspace}');
    expect(getReports()).toEqual([null, 'c', null]);
  });

  it('chooses some, all or no options with `multi`, but never changes disabled ones', async () => {
    // `unknown` matches no option and is missing from the first report, whereas the disabled `b`
    // stays chosen throughout.
    await draw({
      defaultValue: ['b', 'unknown'],
      multi: true,
      clearable: true,
      clearAllText: 'None',
      selectAllAction: true,
      selectAllActionText: 'All',
      selectAllPlaceholder: 'Everything',
    });
    await userEvent.click(testId('x')!);
    await userEvent.click(getItem('a'));
    // Both chosen texts carry the id of the whole choice, hence two matches.
    expect(document.querySelectorAll('[data-test-id="x-value:b,a"]')).toHaveLength(2);
    expect(testId('x-value')!.parentElement!.textContent).toBe('B, A');
    await page.getByText('All', { exact: true }).click();
    expect(testId('x-value:__all__')!.textContent).toBe('Everything');
    await page.getByText('None').click();
    await userEvent.click(getItem('c'));
    // The first Backspace removes `c`, the last one chosen. The second finds only the disabled `b`
    // and reports nothing.
    await press('{Backspace}{Backspace}');
    expect(isMenuOpen()).toBe(true);
    expect(getReports()).toEqual([['b', 'a'], ['a', 'b', 'c', 5], ['b'], ['b', 'c'], ['b']]);
  });

  it('scrolls to the chosen option, then to each one that the keys reach', async () => {
    const years = Array.from({ length: 100 }, (_, index) => String(2000 + index));
    await draw({ options: years, defaultValue: '2050', menuMaxHeight: 200, menuContainerTestId: 'menu' });
    const isInView = (value: string) => {
      const menu = testId('menu')!.getBoundingClientRect();
      const item = getItem(value).getBoundingClientRect();
      return item.top >= menu.top && item.bottom <= menu.bottom;
    };
    await userEvent.click(testId('x')!);
    expect(testId('menu')!.offsetHeight).toBe(200);
    expect(isInView('2050')).toBe(true);
    await press('{ArrowDown}');
    expect(isInView('2051')).toBe(true);
    // ArrowUp on the first option wraps around to the last, 2099.
    await press('{Home}{ArrowUp}');
    expect(isInView('2099')).toBe(true);
  });

  it('positions its menu in a container that the caller moves when the menu opens', async () => {
    // The select starts about 600px down a 700px window, so the menu has to open above it, ending
    // 3px higher than the control.
    await render(<Moving />);
    await expect.poll(isMenuOpen).toBe(true);
    const { bottom } = testId('menu')!.getBoundingClientRect();
    expect(testId('x')!.getBoundingClientRect().top - bottom).toBe(3);
    await userEvent.click(getItem('a'));
    expect(testId('x-value')!.textContent).toBe('A');
  });
});
