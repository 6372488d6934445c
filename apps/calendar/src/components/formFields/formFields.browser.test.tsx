/*
 * Tests the form's text fields, phone link and scrollbar in a real browser, because they depend on
 * the caret, the clipboard, undo and layout. Text tests go through `Field`, a parent that records
 * what the input reports in `onText` and passes the stored text back as `value`. The other tests
 * render their component directly.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setTheme } from '../../testing/theme';
import { CustomScrollbar } from './CustomScrollbar';
import { MultilineInput, type MultilineInputProps } from './MultilineInput';
import { Phone } from './Phone';
import { DescriptionWithSymbolCounter } from './withSymbolCounter';

setTheme();

interface FieldProps extends MultilineInputProps {
  /** Transforms the text before the parent stores it. */
  store?: (text: string) => string;
}

/**
 * Shared by the tests in this file, which therefore compare only its last call.
 */
const onText = vi.fn();

function Field({ value: initialValue = '', store = (text) => text, ...props }: FieldProps) {
  // `value` only seeds the state. After that, the input receives whatever `store` has returned.
  const [value, setValue] = useState(initialValue);
  const onChange = (text: string) => {
    // Records the text as the input reported it, before `store` can change it.
    onText(text);
    setValue(store(text));
  };
  return <MultilineInput {...props} value={value} onChange={onChange} />;
}

const getField = () => page.getByRole('textbox');

test.each([
  { what: 'line breaks', keys: 'a{Enter}{Enter}b', text: 'a\n\nb' },
  { what: 'an empty last line', keys: 'a{Enter}', text: 'a\n' },
  { what: 'an empty string when the text is deleted', keys: 'a{Backspace}', text: '' },
  { what: 'markup as text', keys: '<b>a</b>', text: '<b>a</b>' },
])('onChange receives $what', async ({ keys, text }) => {
  await render(<Field />);
  await userEvent.click(getField());
  await userEvent.keyboard(keys);
  expect(onText).toHaveBeenLastCalledWith(text);
});

test('typing keeps the caret in place, even if the parent stores the text trimmed', async () => {
  // After the Backspace the field holds "Мой " but the parent has stored "Мой". If the input took
  // over that value, the space would be lost and the result would be "Мойплан".
  await render(<Field value="Мой" autoFocus store={(text) => text.trim()} />);
  await userEvent.keyboard(' x{Backspace}план');
  // Moves the caret on purpose, to show that the next character follows it to the start.
  await userEvent.keyboard('{Home}>');
  expect(getField().element().textContent).toBe('>Мой план');
});

test('with blurOnEnter, Enter blurs the field and adds no line', async () => {
  const onEnter = vi.fn();
  await render(<Field value="План" autoFocus blurOnEnter onEnter={onEnter} />);
  await userEvent.keyboard('{Enter}');
  expect(onEnter).toHaveBeenCalledExactlyOnceWith('План');
  expect(getField().element().textContent).toBe('План');
  // The body is the active element when nothing has the focus.
  expect(document.activeElement).toBe(document.body);
});

test.each([
  {
    where: 'in the middle of the field',
    keys: '{ArrowLeft>5/}и ',
    rest: 'после',
    text: 'раз\nдва\r\n\r\n<i>три</i> &lt; ',
  },
  { where: 'at the end of the field', keys: ', ', rest: '', text: 'раз\n' },
])(
  'text pasted $where is inserted at the caret as plain text, and can be undone',
  async ({ keys, rest, text }) => {
    // In the first case, five steps to the left put the caret before "после", so typing "и " gives
    // "до и после".
    await render(<Field value="до после" autoFocus />);
    await userEvent.keyboard(keys);
    // The text just before the paste, which undo has to bring back at the end.
    const typed = onText.mock.lastCall![0] as string;
    const clipboardData = new DataTransfer();
    // Offers the same text as HTML, too. An input that preferred that version would end up with
    // elements, which the check for children would notice.
    clipboardData.setData('text/plain', text);
    clipboardData.setData('text/html', `<b>${text}</b>`);
    getField()
      .element()
      .dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
    // The expected text up to the caret: what was typed without `rest`, then the pasted text with
    // each "\r\n" reduced to "\n".
    const before = typed.slice(0, typed.length - rest.length) + text.replaceAll('\r', '');
    expect(onText).toHaveBeenLastCalledWith(before + rest);
    expect(getField().element().children).toHaveLength(0);

    // The bar lands between the pasted text and `rest` only if the caret has moved to the end of
    // the paste.
    await userEvent.keyboard('|');
    expect(onText).toHaveBeenLastCalledWith(`${before}|${rest}`);
    // Presses Control+Z twice, to take back the bar and then the paste.
    await userEvent.keyboard('{Control>}zz{/Control}');
    expect(onText).toHaveBeenLastCalledWith(typed);
  },
);

test('shows a counter near the limit and an error above it, but reports no validity for the initial text', async () => {
  const onValidStateChange = vi.fn();
  const draw = (length: number) => (
    <DescriptionWithSymbolCounter
      value={'x'.repeat(length)}
      maxInputValueLength={1000}
      restSymbolsForShowCounter={15}
      symbolCounterTestId="description"
      onValidStateChange={onValidStateChange}
    />
  );
  const { rerender } = await render(draw(1200));
  const getLine = () => {
    // The prefix matches the test IDs of both the error and the counter. Null means that neither
    // is shown.
    const line = document.querySelector('[data-test-id^="description-symbol-counter"]');
    return line && [line.getAttribute('data-test-id'), line.textContent];
  };
  const error = ['description-symbol-counter-error', 'Превышено количество символов'];
  expect(getLine()).toEqual(error);
  expect(onValidStateChange).not.toHaveBeenCalled();
  const lines: unknown[] = [];
  // With a limit of 1000, these lengths leave -1, 0, 15 and 16 characters. The counter appears at
  // 15 or fewer, so the last one shows nothing.
  for (const length of [1001, 1000, 985, 984]) {
    await rerender(draw(length));
    lines.push(getLine());
  }
  const counter = 'description-symbol-counter-counter';
  expect(lines).toEqual([
    error,
    [counter, 'осталось 0/1000 символов'],
    [counter, 'осталось 15/1000 символов'],
    null,
  ]);
  // One report for each new value, even where the validity stays true.
  expect(onValidStateChange.mock.calls).toEqual([[false], [true], [true], [true]]);
});

test.each([
  { phone: '89991234567', text: '+7 999 123 45 67', href: 'tel:+79991234567' },
  { phone: '+79991234567', text: '+7 999 123 45 67', href: 'tel:+79991234567' },
  { phone: '112', text: '112', href: null },
  { phone: '84-12-34', text: '84-12-34', href: null },
])('the phone number $phone reads "$text"', async ({ phone, text, href }) => {
  const onRender = vi.fn();
  await render(<Phone phone={phone} onRender={onRender} />);
  // Waits for the parser, because text that isn't a phone number looks the same without it.
  await import('libphonenumber-js');
  // A timer fires after pending promise callbacks, so a component that waits for the same import
  // can react first.
  await new Promise((resolve) => setTimeout(resolve));
  const link = page.getByText(text, { exact: true });
  await expect.element(link).toBeVisible();
  expect(link.element().getAttribute('href')).toBe(href);
  expect(onRender).toHaveBeenCalledOnce();
});

test('scrollbars take up no space, and are only visible while the user scrolls', async () => {
  const scroller = { current: null as HTMLDivElement | null };
  const { container } = await render(
    <div style={{ display: 'flex', width: 200, height: 100 }}>
      <CustomScrollbar ref={scroller} noScrollX autoHideDelay={800}>
        <div style={{ height: 400 }} />
      </CustomScrollbar>
    </div>,
  );
  const track = container.querySelector('[class*="track"]')!;
  const getOpacity = () => getComputedStyle(track).opacity;
  // `clientWidth` excludes scrollbars, so the full 200 px means that they take up no space.
  expect(scroller.current!.clientWidth).toBe(200);
  expect(getOpacity()).toBe('0');
  scroller.current!.scrollTop = 200;
  await vi.waitFor(() => expect(getOpacity()).toBe('1'));
  // The view shows 100 of 400 px, so the mark is a quarter of the track high. Scrolled by 200 px,
  // it starts halfway down.
  const [mark, { top }] = [track.firstElementChild!.getBoundingClientRect(), track.getBoundingClientRect()];
  expect(mark.top - top).toBeCloseTo(track.clientHeight / 2);
  expect(mark.height).toBeCloseTo(track.clientHeight / 4);
  // Hiding starts only after the delay of 800 ms, hence the longer timeout.
  await vi.waitFor(() => expect(getOpacity()).toBe('0'), 3000);
});
