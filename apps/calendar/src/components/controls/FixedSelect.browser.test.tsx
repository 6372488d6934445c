/*
 * Checks the select in a browser, because menu positions, focus and native options depend on real
 * layout and events. The first tests open the custom menu inside a transformed form and follow its
 * callbacks through opening, choosing and closing. The others cover object values in the typed
 * wrapper and the blank entry of the native select.
 */
import { useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setTheme } from '../../testing/theme';
import { FixedSelect, type FixedSelectProps } from './FixedSelect';
import { TypedFixedSelect } from './TypedFixedSelect';

setTheme();

const options = [
  { value: 'a', text: 'Первый', testId: 'first' },
  { value: 'b', text: 'Второй', testId: 'second' },
];
/**
 * The `!` only silences the type checker: the result is still null if nothing matches, which
 * `isMenuOpen` relies on.
 */
const testId = (id: string) => document.querySelector(`[data-test-id="${id}"]`)!;
const isMenuOpen = () => testId('select-menu-wrapper') !== null;

/** A select in a form with a CSS transform, which also moves elements with `position: fixed`. */
function Form(props: FixedSelectProps) {
  const form = useRef<HTMLDivElement>(null);
  return (
    <div ref={form} style={{ transform: 'translate(200px, 100px)', width: 300 }}>
      <FixedSelect
        options={options}
        containerRef={form}
        optionsTestId="menu"
        containerTestId="x"
        {...props}
      />
    </div>
  );
}

test('the menu opens over the select, and the form must not scroll while it is open', async () => {
  const handleScrollChange = vi.fn();
  const onChange = vi.fn();
  const onClick = vi.fn();
  await render(<Form {...{ handleScrollChange, onChange, onClick }} />);
  const select = page.getByRole('combobox');

  await userEvent.click(testId('x'));
  const [control, menu] = [testId('x').getBoundingClientRect(), testId('menu').getBoundingClientRect()];
  // The menu lies exactly over the select only if the form's own offset of 200 and 100 px was
  // subtracted from its position.
  expect([menu.left, menu.top, menu.width]).toEqual([control.left, control.top, control.width]);
  // `false` means that the form must not scroll, and `true` that it may again.
  expect(handleScrollChange.mock.calls).toEqual([[false]]);
  await userEvent.click(page.getByText('Второй'));
  expect(onChange).toHaveBeenCalledWith('b');
  expect(onClick).toHaveBeenCalledOnce();
  expect(handleScrollChange.mock.calls).toEqual([[false], [true]]);

  // Opens and closes the menu by keyboard. `slice(2)` skips the two calls that the mouse clicks
  // caused.
  select.element().focus();
  await userEvent.keyboard('{Enter}{Escape}');
  expect(isMenuOpen()).toBe(false);
  expect(handleScrollChange.mock.calls.slice(2)).toEqual([[false], [true]]);
});

test('the menu opens on autofocus, but not on later focus', async () => {
  await render(<Form autoFocus />);
  await vi.waitFor(() => expect(isMenuOpen()).toBe(true));
  expect(testId('menu').textContent).toBe('ПервыйВторой');
  // By now the select has been measured, so `openOnFocus` is off and focusing it again must not
  // reopen the menu.
  const select = page.getByRole('combobox').element() as HTMLElement;
  select.blur();
  select.focus();
  await vi.waitFor(() => expect(isMenuOpen()).toBe(false));
});

test('TypedFixedSelect accepts values of any type and calls onChange with the whole option', async () => {
  const rule = { freq: 'daily' };
  const onChange = vi.fn();
  const typedOptions = [
    { value: { freq: 'never' }, text: 'Никогда' },
    { value: rule, text: 'Ежедневно', testId: 'daily' },
  ];
  // The value equals `rule` in content but is a different object, and the field is expected to
  // stay empty. The large style also puts each option's test id on its own element, which the
  // click below needs.
  await render(
    <TypedFixedSelect
      options={typedOptions}
      value={{ freq: 'daily' }}
      onChange={onChange}
      optionsStyle="large"
      containerTestId="rule"
    />,
  );
  const select = page.getByRole('combobox');
  await expect.element(select).toHaveValue('');
  await userEvent.click(testId('rule'));
  await userEvent.click(testId('daily'));
  expect(onChange).toHaveBeenCalledExactlyOnceWith(typedOptions[1]);
});

test('a native select stays blank for a value that no option has', async () => {
  // A phone's width, restored at the end so that later tests get the wide window.
  await page.viewport(375, 700);
  const onChange = vi.fn();
  const { rerender } = await render(
    <FixedSelect useNativeSelect options={options} value="c" onChange={onChange} />,
  );
  const select = page.getByRole('combobox').element() as HTMLSelectElement;
  // The placeholder is a no-break space, which `trim` removes.
  expect(select.selectedOptions[0]!.text.trim()).toBe('');
  await userEvent.selectOptions(select, 'Первый');
  expect(onChange).toHaveBeenCalledWith('a');
  await rerender(<FixedSelect useNativeSelect options={options} value="a" />);
  // Once the value matches an option, the placeholder entry must be gone.
  expect([...select.options].map(({ text }) => text)).toEqual(['Первый', 'Второй']);
  expect(select.value).toBe('a');
  await page.viewport(1024, 700);
});
