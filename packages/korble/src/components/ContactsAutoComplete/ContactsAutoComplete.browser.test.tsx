/*
 * Drives the contacts field with a real pointer and keyboard and checks the placeholder, ARIA
 * attributes, position and callbacks. `getField` builds a controlled field, so typed or selected
 * values change nothing until a test rerenders it with new props. Elements are looked up by test
 * ids made of a prefix and the contact's email.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import ContactsAutoComplete, {
  type ContactOption,
  type ContactsAutoCompleteProps,
} from './ContactsAutoComplete';

/**
 * The ids are the array indexes 0, 1 and 2. The cast tells TypeScript the length, which `map`
 * doesn't keep.
 */
const [anna, boris, clara] = ['Anna', 'Boris', 'Clara'].map(
  (title, id): ContactOption => ({ id, title, email: `${title.toLowerCase()}@example.com` }),
) as [ContactOption, ContactOption, ContactOption];

const handlers = { onChange: vi.fn(), onSelect: vi.fn(), onDelete: vi.fn(), onOpen: vi.fn() };

// The mocks are shared by the tests, so calls left from one would break the exact call lists in
// another.
beforeEach(() => vi.resetAllMocks());

const getField = (props: Partial<ContactsAutoCompleteProps>) => (
  <div style={{ padding: 40 }}>
    <ContactsAutoComplete
      options={[]}
      selected={[]}
      value=""
      placeholder="Кто придёт"
      testIds={{ dropdownItemPrefix: 'option-', chipPrefix: 'chip-' }}
      {...handlers}
      {...props}
    />
  </div>
);

const find = (testId: string) => document.querySelector<HTMLElement>(`[data-test-id="${testId}"]`);
const getInput = () => document.querySelector('input')!;
const getOverlay = () => find('overlay')!.getBoundingClientRect();

it('shows the highlighted suggestion as placeholder, for keyboard and pointer', async () => {
  const options = [anna, boris, clara];
  const { rerender } = await render(getField({}));
  await userEvent.click(getInput());
  await rerender(getField({ options }));
  expect(getInput().placeholder).toBe('Anna');
  // The first option is highlighted, so going up wraps round from index 0 to 2.
  await userEvent.keyboard('{ArrowUp}');
  expect(getInput().placeholder).toBe('Clara');
  // Index 2 no longer exists in the shorter list, so the highlight moves to the last option, index
  // 1.
  await rerender(getField({ options: [anna, boris] }));
  expect(getInput().placeholder).toBe('Boris');

  await userEvent.hover(find('option-anna@example.com')!);
  expect(getInput().placeholder).toBe('Anna');
  // Leaving the option clears the highlight and brings back the field's own placeholder.
  await userEvent.hover(getInput());
  expect(getInput().placeholder).toBe('Кто придёт');
  await userEvent.click(find('option-anna@example.com')!);
  expect(handlers.onSelect.mock.calls).toEqual([[anna]]);
});

it('tells screen readers which suggestion is highlighted', async () => {
  await render(getField({ options: [anna, boris] }));
  const input = page.getByRole('combobox', { name: 'Кто придёт', expanded: false });
  await input.click();
  await userEvent.keyboard('{ArrowDown}');
  const option = page.getByRole('listbox').getByRole('option', { name: 'Boris', selected: true }).element();
  expect(getInput().getAttribute('aria-activedescendant')).toBe(option.id);
  expect(getInput().getAttribute('aria-expanded')).toBe('true');
});

it('places the suggestions under the input, indented if there are chips', async () => {
  const { rerender } = await render(getField({ options: [anna] }));
  await userEvent.click(getInput());
  const control = getInput().getBoundingClientRect();
  expect(getOverlay().left).toBe(control.left);
  expect(getOverlay().top).toBeGreaterThanOrEqual(control.bottom);
  await rerender(getField({ options: [anna], selected: [boris] }));
  // With a chip selected, the list is shifted by 8 px from the left edge of the input.
  expect(getOverlay().left).toBe(getInput().getBoundingClientRect().left + 8);
});

it('removes a contact with its cross without opening the field', async () => {
  await render(getField({ selected: [anna, boris] }));
  await userEvent.click(find('chip-boris@example.com')!.querySelector('button')!);
  expect(handlers.onDelete.mock.calls).toEqual([[boris]]);
  expect(handlers.onOpen).not.toHaveBeenCalled();
  expect(document.activeElement).toBe(getInput());
});

it('shows the address of a hovered chip after a delay', async () => {
  await render(getField({ selected: [anna] }));
  await userEvent.hover(find('chip-anna@example.com')!);
  // Read without waiting, so a tooltip that opened at once would fail here.
  expect(page.getByText('anna@example.com').query()).toBeNull();
  await expect.element(page.getByText('anna@example.com')).toBeVisible();
});

it.each([
  [true, true],
  [false, false],
])('forceOpen %s overrides the state of the field', async (forceOpen, isShown) => {
  // `true` is paired with an empty list and `false` with a filled one, so the number of options
  // can't explain either result.
  await render(getField({ forceOpen, options: forceOpen ? [] : [anna] }));
  await userEvent.click(getInput());
  expect(find('overlay') !== null).toBe(isShown);
});
