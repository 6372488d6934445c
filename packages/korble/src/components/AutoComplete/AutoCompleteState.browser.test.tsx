/*
 * Runs the two state hooks in a real browser, through small components that exist only for these
 * tests. `Field` connects `useAutoCompleteState` to a dropdown, chips and an input, prints the
 * current state in an `output` element and records callbacks in the shared `reports` list. The
 * tests click, type and move the pointer, then compare the printed state and the order of the
 * reports. `Chips` does the same job for `useColumnChipsState`, with fixed heights that make
 * scroll positions predictable.
 */
import { useState } from 'react';
import { beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import Dropdown from '../Dropdown/Dropdown';
import { type AutoCompleteOptions, useAutoCompleteState } from './AutoCompleteState';
import { useColumnChipsState } from './ColumnChipsState';
import { DropdownItem } from './DropdownItem';

/**
 * `value` is left out because `Field` keeps the text itself; `text` only sets what it starts with.
 */
type FieldProps = Partial<Omit<AutoCompleteOptions<string>, 'value'>> & { text?: string };

/** The recorded callbacks of the field, in order. `onOutsideClick` is only recorded if a test passes it. */
const reports: string[] = [];
const report =
  (name: string) =>
  (text = '') => {
    // Trimming leaves just the name for callbacks without text: "open", but "delete Boris".
    reports.push(`${name} ${text}`.trim());
  };

beforeEach(() => {
  // Emptied in place, because the callbacks push to this same array.
  reports.length = 0;
});

function Field({ text = '', options = [], selected: initial = [], ...props }: FieldProps) {
  const [value, setValue] = useState(text);
  const [selected, setSelected] = useState(initial);
  // `props` is spread last, so a test can replace any callback. The default `onSelect` only
  // records, so a choice doesn't change `selected`.
  const field = useAutoCompleteState<string>({
    options,
    selected,
    value,
    onChange: setValue,
    onSelect: report('select'),
    onDelete: (item) => {
      report('delete')(item);
      setSelected(selected.filter((other) => other !== item));
    },
    onOpen: report('open'),
    onClose: report('close'),
    onEmailSelect: report('email'),
    ...props,
  });
  const { forwardRef: container, ...containerProps } = field.containerProps;
  // `onChange` expects the text, not the event, so it is wrapped below. Dropping `autoFocus` keeps
  // a forced focused state from focusing the input on mount.
  const { forwardRef: input, onChange, autoFocus: _, ...inputProps } = field.inputProps;
  return (
    <>
      <Dropdown
        {...field.dropdownProps}
        overlayRef={field.overlayProps.forwardRef}
        overlay={options.map((option, index) => (
          <DropdownItem
            key={option}
            {...field.optionProps(option)}
            aria-current={index === field.cyclicIndex}
          >
            {option}
          </DropdownItem>
        ))}
      >
        <div ref={container} {...containerProps} style={{ width: 300 }}>
          {field.isChipsShown &&
            selected.map((item) => (
              <button key={item} type="button" onClick={field.chipProps(item).onDelete}>
                {item}
              </button>
            ))}
          <input ref={input} {...inputProps} onChange={(event) => onChange(event.target.value)} />
        </div>
      </Dropdown>
      <p style={{ marginTop: 200 }}>elsewhere</p>
      <button type="button" disabled>
        off
      </button>
      <output>{field.state}</output>
    </>
  );
}

/**
 * An `output` element has the implicit role "status".
 */
const getState = () => page.getByRole('status').element().textContent;
const getInput = () => page.getByRole('textbox');
const getHighlighted = () => document.querySelector('[aria-current=true]')?.textContent;
const pressElsewhere = () => page.getByText('elsewhere').click();

describe('useAutoCompleteState', () => {
  it('opens on a click and closes on a press outside, and reports each once', async () => {
    await render(<Field options={['Anna']} />);
    expect(page.getByText('Anna').query()).toBeNull();
    await getInput().click();
    // The field is already open, so this click finds no transition in `OPENED` and `onOpen` isn't
    // called again. The second press outside likewise finds none in `CLOSED`.
    await getInput().click();
    expect([getState(), page.getByText('Anna').query()]).toEqual(['initialFocused', expect.anything()]);
    await pressElsewhere();
    await pressElsewhere();
    expect(getState()).toBe('initial');
    expect(reports).toEqual(['open', 'close']);
  });

  it('stays hovered while the pointer moves over its children', async () => {
    await render(<Field selected={['Anna']} />);
    expect(getState()).toBe('selected');
    await getInput().hover();
    // Going from the input to the chip fires `mouseout` and then `mouseover` on the container:
    // selectedHovered, selected, selectedHovered.
    await page.getByText('Anna').hover();
    expect(getState()).toBe('selectedHovered');
    await page.getByText('elsewhere').hover();
    expect(getState()).toBe('selected');
  });

  it('opens on typing and updates its state when items are deleted', async () => {
    await render(<Field selected={['Anna', 'Boris']} text="x" />);
    // Focusing without a click leaves the field closed, so the typing itself has to open it, and
    // `onOpen` isn't reported.
    (getInput().element() as HTMLElement).focus();
    await userEvent.keyboard('{Backspace}');
    expect([getState(), reports]).toEqual(['selectedFocused', []]);
    // The first Backspace only removed the "x". Now the text is empty, so the last selected item
    // is deleted.
    await userEvent.keyboard('{Backspace}');
    expect(reports).toEqual(['delete Boris']);
    await page.getByText('Anna').click();
    expect(getState()).toBe('initialFocused');
    expect(document.activeElement).toBe(getInput().element());
  });

  it('keeps a forced state', async () => {
    // Nothing is selected, so without the forced state the hook would change this to
    // initialFocused.
    await render(<Field dangerouslyApplyState="selectedFocused" />);
    expect(getState()).toBe('selectedFocused');
  });

  it('cycles through the suggestions with arrow keys, but not from a choice to the next click or input', async () => {
    await render(
      <Field
        options={['Anna', 'Boris', 'Clara']}
        text="x"
        handleKeyboardKeys
        initialDropdownIndex={-1}
        hideDropdownOnSelect
      />,
    );
    await getInput().click();
    expect(getHighlighted()).toBe('Anna');
    // Wraps around from index 0 to 2.
    await userEvent.keyboard('{ArrowUp}');
    expect(getHighlighted()).toBe('Clara');
    // Enter closes the field, sets the index to -1 and still reports Clara. It also turns the
    // arrow keys off until the next click or input, so ArrowDown has no effect.
    await userEvent.keyboard('{Enter}{ArrowDown}');
    expect([getState(), reports]).toEqual(['initial', ['open', 'select Clara']]);
    await getInput().click();
    expect(getHighlighted()).toBeUndefined();
    await userEvent.keyboard('{ArrowDown}');
    expect(getHighlighted()).toBe('Anna');
  });

  it('on Enter, reports the typed address before the highlighted suggestion', async () => {
    await render(<Field options={['Anna']} handleKeyboardKeys text=" anna@example.com. " />);
    await getInput().click();
    await userEvent.keyboard('{Enter}');
    expect(reports).toEqual(['open', 'email anna@example.com', 'select Anna']);
  });

  it('on a press outside, calls onOutsideClick, onEmailSelect and onClose in this order', async () => {
    // The wrapper keeps the mouse event from being passed to `report` as text.
    await render(
      <Field selected={['Anna']} text="anna@example.com." onOutsideClick={() => report('press')()} />,
    );
    // The press is reported although it is inside the field, and before "open", because
    // `mousedown` comes before `click`.
    await getInput().click();
    await pressElsewhere();
    expect(getState()).toBe('selected');
    expect(reports).toEqual(['press', 'open', 'press', 'email anna@example.com', 'close']);
  });

  it.each([
    ['touch', 'pointerdown', 'initialFocused'],
    ['touch', 'pointerup', 'initial'],
    ['mouse', 'pointerdown', 'initial'],
    ['mouse', 'pointerup', 'initialFocused'],
  ])(
    'a %s %s on a disabled button, without mouse events, leads to the state %s',
    async (pointerType, type, state) => {
      await render(<Field />);
      await getInput().click();
      const button = page.getByText('off').element();
      // Dispatching the pointer event by hand means that no `mousedown` follows, so only the
      // hook's pointer listeners can close the field.
      button.dispatchEvent(new PointerEvent(type, { pointerType, bubbles: true }));
      // The listeners sit on the document, outside React's event handling, so the new state may be
      // rendered a little later.
      await expect.poll(getState).toBe(state);
    },
  );

  it('closes and reports the typed address when the user leaves with the Tab key', async () => {
    await render(<Field options={['Anna']} text="anna@example.com" />);
    await getInput().click();
    await userEvent.keyboard('{Tab}');
    // The only button here is disabled and can't take the focus, so it falls back to the body.
    expect([getState(), document.activeElement]).toEqual(['initial', document.body]);
    expect(reports).toEqual(['open', 'email anna@example.com', 'close']);
  });

  it('treats a press on the suggestions as a press inside', async () => {
    await render(<Field options={['Anna']} />);
    await getInput().click();
    await page.getByText('Anna').click();
    // The field stays open because `hideDropdownOnSelect` isn't set.
    expect([getState(), reports]).toEqual(['initialFocused', ['open', 'select Anna']]);
  });

  it('reports any text if checkEmailValidityOnEnter is false', async () => {
    // The quotes make the empty text visible, which `report` would trim away.
    await render(
      <Field checkEmailValidityOnEnter={false} onEmailSelect={(text) => reports.push(`"${text}"`)} />,
    );
    await getInput().click();
    await userEvent.keyboard('{Enter}');
    expect(reports).toEqual(['open', '""']);
  });
});

type ChipsOptions = Parameters<typeof useColumnChipsState<string>>[0];

function Chips(options: ChipsOptions) {
  const { shownOptions, hiddenOptionsCount, containerRef } = useColumnChipsState(options);
  return (
    <div ref={containerRef} data-hidden={hiddenOptionsCount} style={{ height: 50, overflow: 'auto' }}>
      {shownOptions.map((item) => (
        <p key={item} style={{ height: 30, margin: 0 }}>
          {item}
        </p>
      ))}
    </div>
  );
}

it('useColumnChipsState shows a few chips until the field is focused, then all, scrolled to the last one', async () => {
  const selected = ['a', 'b', 'c', 'd', 'e'];
  const { container, rerender } = await render(<Chips state="selectedHovered" selected={selected} />);
  const list = container.querySelector('div')!;
  expect([list.textContent, list.dataset.hidden, list.scrollTop]).toEqual(['abc', '2', 0]);
  await rerender(<Chips state="selectedFocused" selected={selected} />);
  // Five chips of 30 pixels in a box of 50 can scroll by 150 - 50 = 100.
  expect([list.textContent, list.dataset.hidden, list.scrollTop]).toEqual(['abcde', '0', 100]);
  await rerender(<Chips state="selectedFocused" selected={[...selected, 'f']} ignoreScrollToBottom />);
  // The sixth chip makes room for 130, but the position is kept.
  expect(list.scrollTop).toBe(100);
  await rerender(<Chips state="selectedFocused" selected={[...selected, 'f']} />);
  expect(list.scrollTop).toBe(130);
});
