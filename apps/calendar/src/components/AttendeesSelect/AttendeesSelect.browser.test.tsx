/*
 * Runs the attendee picker in a real browser and checks what a user sees and what the parent is
 * told. `Owner` plays the parent: it keeps the chosen attendees and the typed text in state,
 * applies what the picker reports, and logs the reports in the module-level `reports`, while
 * `isOpen` follows the open and close callbacks. The tests drive the picker with clicks and keys,
 * then compare the log, the texts on the page and the focused element. Both shared variables are
 * reset before each test, so a test reads only its own reports.
 */
import { useState } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { type FormAttendee, makeNoNameAttendee, makeOrganizer } from '../../helpers/attendees/FormAttendee';
import { setTheme } from '../../testing/theme';
import { AttendeesSelect } from './AttendeesSelect';
import type { AttendeesSelectProps } from './AttendeesSelectProps';

setTheme();

/**
 * Has the same e-mail as the `userEmail` that `Owner` passes, which is why the tests expect the
 * first chip to read "Вы — организатор" and not the name.
 */
const organizer = makeOrganizer({ email: 'me@example.org', name: 'Я' });
const attendee = (email: string, fields: Partial<FormAttendee> = {}): FormAttendee => ({
  ...makeNoNameAttendee(`${email}@example.org`),
  avatar: '',
  name: email,
  ...fields,
});
/**
 * Stands for an attendee who was there before the form opened. The tests below expect that
 * Backspace never removes one, and that its cross depends on `allowDelete`.
 */
const saved = (email: string) => attendee(email, { isVirtual: false });

/** The calls of `onSelect`, `onEmailSelect` and `onDelete`, in order. */
const reports: string[] = [];
/**
 * A flag and not a counter, because the picker may call `onClose` more than once for one closing.
 */
let isOpen = false;

beforeEach(() => {
  reports.length = 0;
  isOpen = false;
});

/**
 * `props.selected` only seeds the state, so a rerender can't change the chosen attendees. Other
 * props, such as `options`, do pass through on a rerender.
 */
function Owner(props: Partial<AttendeesSelectProps>) {
  const [selected, setSelected] = useState(props.selected ?? []);
  const [value, setValue] = useState('');
  // Updates from the current state, because leaving the input can report several addresses in a
  // row. With a captured `selected`, each call would start from the same old list and only the
  // last address would stay.
  const add = (added: FormAttendee) => {
    setSelected((current) => [...current, added]);
    setValue('');
  };
  // The order of the props matters. Those before `{...props}` are defaults that a test may
  // override, and those after it tie the picker to the state and the log, so a test can't replace
  // them by accident.
  return (
    <div style={{ width: 320 }}>
      <AttendeesSelect
        options={[]}
        organizer={organizer}
        attendeesCount={selected.length + 1}
        userEmail="me@example.org"
        allowAdd
        allowDelete
        initPlaceholder="Выберите участников"
        onOpen={() => {
          isOpen = true;
        }}
        onClose={() => {
          isOpen = false;
        }}
        {...props}
        selected={selected}
        value={value}
        onChange={setValue}
        onSelect={(chosen) => {
          reports.push(`select ${chosen.name}`);
          add(chosen);
        }}
        onEmailSelect={(email) => {
          reports.push(`email ${email}`);
          add(makeNoNameAttendee(email));
        }}
        onDelete={({ email }) => {
          reports.push(`delete ${email}`);
          setSelected((current) => current.filter((other) => other.email !== email));
        }}
        inviteTextTestId="hint"
        hintTextTestId="hint"
        chipsContainerTestId="chips"
      />
      <button type="button" style={{ marginTop: 250 }}>
        elsewhere
      </button>
    </div>
  );
}

const getInput = () => page.getByPlaceholder('Выберите участников');
/**
 * Reads the page once, without retrying. Where the chips change only after a scroll, the tests
 * have to poll.
 */
const getTexts = (selector: string) =>
  [...document.querySelectorAll(selector)].map(({ textContent }) => textContent);
const getChips = () => getTexts('[data-attendee-status]');
/**
 * The matches come in document order, so the hint follows the chips. Both kinds of hint share one
 * test id, and only one of them can be shown at a time.
 */
const getText = () => getTexts('[data-attendee-status], [data-test-id=hint]').join(' ');
const pressElsewhere = () => page.getByText('elsewhere').click();
const getCross = (name: string) => page.getByRole('button', { name: `Удалить: ${name}` });

// `count` includes the organizer, and the default limit is 3 chips, so 8 people leave 8 - 3 = 5
// hidden. The hidden counts 1, 2 and 5 cover the three Russian plural forms. An organizer alone
// gets no chip if attendees can be added, as the input is shown instead.
test.each<[count: number, props: Partial<AttendeesSelectProps>, chips: number, hint: string]>([
  [1, {}, 0, ''],
  [1, { allowAdd: false }, 1, ''],
  [3, {}, 3, '+ Добавить участников'],
  [3, { allowAdd: false }, 3, ''],
  [4, {}, 3, 'И ещё 1 участник'],
  [5, { allowAdd: false }, 3, 'И ещё 2 участника'],
  [8, {}, 3, 'И ещё 5 участников'],
])('with %i people and %o, a closed picker shows %i chips and "%s"', async (count, props, chips, hint) => {
  // One less than `count`, because the organizer is passed separately.
  const selected = Array.from({ length: count - 1 }, (_, index) => saved(`a${index}`));
  await render(<Owner {...props} selected={selected} />);
  const names = ['Вы — организатор', 'a0', 'a1'].slice(0, chips);
  expect(getText()).toBe([...names, hint].filter(Boolean).join(' '));
  // Compares with false, since an absent `allowAdd` means the default of true in `Owner`.
  expect(getInput().query() !== null).toBe(count === 1 && props.allowAdd !== false);
});

test('Enter adds a typed address without its trailing full stop, and leaves other text in the input', async () => {
  await render(<Owner />);
  await getInput().click();
  expect([isOpen, getChips()]).toEqual([true, ['Вы — организатор']]);
  await userEvent.keyboard('ivan{Enter}');
  expect([reports, (getInput().element() as HTMLInputElement).value]).toEqual([[], 'ivan']);
  await userEvent.keyboard('@example.org.{Enter}');
  expect([reports, getChips()]).toEqual([
    ['email ivan@example.org'],
    ['Вы — организатор', 'ivan@example.org'],
  ]);
  expect(document.activeElement).toBe(getInput().element());
  await pressElsewhere();
  expect([isOpen, getText()]).toEqual([false, 'Вы — организатор ivan@example.org + Добавить участников']);
});

test('leaving the input adds every address of a list, and keeps the rest of the text', async () => {
  await render(<Owner />);
  await getInput().click();
  await userEvent.keyboard('a@example.org, b@example; c@example.org');
  await pressElsewhere();
  // Only "b@example" is incomplete, so it alone stays. It also keeps the input on the page after
  // the focus has left, which is why the text has no "+ Добавить участников" at its end.
  expect([getText(), (getInput().element() as HTMLInputElement).value]).toEqual([
    'Вы — организатор a@example.org c@example.org',
    'b@example',
  ]);
});

test.each([
  ['press outside', pressElsewhere],
  ['press of the Tab key', () => userEvent.keyboard('{Tab}')],
  [
    'press outside whose mousedown event is blocked, as on a disabled button',
    async () => {
      // A capturing listener on the window runs before the listeners further down, so nothing
      // inside the page sees the mousedown event. The picker has to notice by other means that the
      // user has left.
      const stop = (event: Event) => event.stopImmediatePropagation();
      window.addEventListener('mousedown', stop, true);
      await pressElsewhere();
      // Needs the same function and the same capture flag as the call that added it, or the
      // listener would stay and block mousedown in later tests.
      window.removeEventListener('mousedown', stop, true);
    },
  ],
])('a %s adds the typed address, and contacts can be selected afterwards', async (_, leave) => {
  // The saved attendee makes the closed picker show the hint, which the test presses twice to open
  // it.
  await render(<Owner selected={[saved('a')]} options={[attendee('c'), attendee('d')]} />);
  await page.getByText('+ Добавить участников').click();
  await userEvent.keyboard('b@example.org');
  await leave();
  expect([reports, isOpen]).toEqual([['email b@example.org'], false]);
  await page.getByText('+ Добавить участников').click();
  // Retries, because the first taps may be ignored as the second half of a double tap.
  const tap = () => page.getByRole('option', { name: 'c@' }).click();
  // The address is the first report and the tapped contact the second. The options stay the same
  // after that, so two presses of the down arrow go past "c" to "d".
  await expect.poll(() => tap().then(() => reports.length)).toBe(2);
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');
  expect(reports.slice(1)).toEqual(['select c', 'select d']);
});

test('shows the only attendee of a list without an organizer', async () => {
  // Sets the count to 1, because the default in `Owner` adds one for an organizer.
  await render(<Owner organizer={null} attendeesCount={1} selected={[saved('a')]} />);
  expect(getText()).toBe('a + Добавить участников');
});

test('the first press expands a long list, the second shows the input, and a press outside collapses both', async () => {
  await render(<Owner selected={['a', 'b', 'c', 'd'].map(saved)} />);
  // There are five people with the organizer, so two are hidden. This press only expands the list:
  // the hint then turns into the prompt, and it takes a second press to get the input.
  await page.getByText('И ещё 2 участника').click();
  expect(getText()).toBe('Вы — организатор a b c d + Добавить участников');
  await page.getByText('+ Добавить участников').click();
  expect(document.activeElement).toBe(getInput().element());
  await pressElsewhere();
  expect([isOpen, getText()]).toEqual([false, 'Вы — организатор a b И ещё 2 участника']);
});

test('a cross removes an attendee and focuses the input; saved attendees have one only with allowDelete', async () => {
  await render(<Owner allowDelete={false} selected={[saved('a'), attendee('b')]} />);
  expect(getCross('a').query()).toBeNull();
  await getCross('b').click();
  expect([reports, document.activeElement]).toEqual([['delete b@example.org'], getInput().element()]);
});

test('Backspace removes the last attendee that was added, but no saved ones', async () => {
  await render(<Owner selected={[saved('a'), attendee('b')]} />);
  await page.getByText('+ Добавить участников').click();
  // The first press removes "b". The second one meets the saved "a" and must do nothing, although
  // `allowDelete` is on.
  await userEvent.keyboard('{Backspace}{Backspace}');
  expect(reports).toEqual(['delete b@example.org']);
});

test('the arrow keys move through the options and Enter selects one', async () => {
  await render(<Owner options={['a', 'b', 'c'].map((name) => attendee(name))} />);
  const getFocused = () => document.activeElement?.textContent;
  await getInput().click();
  await userEvent.keyboard('{ArrowDown}');
  expect(getFocused()).toBe('aa@example.org');
  await userEvent.keyboard('{ArrowUp}');
  expect(document.activeElement).toBe(getInput().element());
  // Four presses for three options: the last one must stay on "c" and not wrap around.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}{ArrowDown}');
  expect(getFocused()).toBe('cc@example.org');
  // The "x" shows that selecting an option has cleared the text and returned the focus to the
  // input.
  await userEvent.keyboard('{Enter}x');
  expect([reports, (getInput().element() as HTMLInputElement).value]).toEqual([['select c'], 'x']);
});

test("keys select nothing without options, and options that load later don't take the focus", async () => {
  const { rerender } = await render(<Owner />);
  await getInput().click();
  // Arrow presses on an empty list must not be remembered. Otherwise an option that loads later
  // would be marked as focused, and would take the focus from the input in its layout effect.
  await userEvent.keyboard('{ArrowDown}{Enter}{ArrowDown}i');
  await rerender(<Owner options={[attendee('a')]} />);
  expect([reports, document.activeElement]).toEqual([[], getInput().element()]);
});

test('Enter adds only the typed address, or else the first option if it matches the text', async () => {
  await render(<Owner handleKeyboardKeys options={[attendee('a')]} />);
  await getInput().click();
  await userEvent.keyboard('b@example.org{Enter}A@ex{Enter}{Enter}boris{Enter}');
  expect([reports, (getInput().element() as HTMLInputElement).value]).toEqual([
    ['email b@example.org', 'select a'],
    'boris',
  ]);
});

test('the second half of a double tap selects nothing, even if a slow phone handles it late', async () => {
  await render(<Owner options={[attendee('a')]} />);
  await getInput().click();
  const option = document.querySelector<HTMLElement>('[role=option] > *')!;
  // All four events are created now, because an event gets its time stamp on creation. The second
  // pair is dispatched 400 ms later but still carries the time of the first tap, as when a busy
  // phone handles it late.
  const taps = ['mousedown', 'click', 'mousedown', 'click'].map(
    (type) => new MouseEvent(type, { bubbles: true }),
  );
  for (const tap of taps.slice(0, 2)) option.dispatchEvent(tap);
  await new Promise((resolve) => setTimeout(resolve, 400));
  for (const tap of taps.slice(2)) option.dispatchEvent(tap);
  expect([reports, document.activeElement]).toEqual([['select a'], getInput().element()]);
});

test('Tab enters the picker and leaves it in both directions', async () => {
  await render(
    <>
      <button type="button">before</button>
      <Owner selected={[saved('a')]} />
    </>,
  );
  await page.getByText('before').click();
  // The closed box is the first tab stop, and the input is the second. Once the input is shown,
  // the box is no longer a stop, so Shift+Tab goes straight back to "before".
  await userEvent.keyboard('{Tab}{Tab}');
  expect(document.activeElement).toBe(getInput().element());
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
  expect([document.activeElement?.textContent, isOpen]).toEqual(['before', false]);
  await userEvent.keyboard('{Tab}{Tab}{Tab}');
  expect([document.activeElement?.textContent, isOpen]).toEqual(['elsewhere', false]);
});

test('Escape calls onClose and keeps the text', async () => {
  await render(<Owner />);
  await getInput().click();
  // The "a" after Escape must still reach the input: closing the suggestions doesn't take the
  // focus away.
  await userEvent.keyboard('iv{Escape}a');
  expect([isOpen, (getInput().element() as HTMLInputElement).value]).toEqual([false, 'iva']);
});

test("the visibility button and the e-mail link don't open the picker", async () => {
  const shown: string[] = [];
  await render(
    <Owner
      selected={[{ ...saved('a'), isFreeBusyVisible: false }]}
      showVisibilityButtons
      onFreeBusyVisibleClick={(email) => shown.push(email)}
      sendAllUrl="#letter"
      onSendToAllClick={() => shown.push('letter')}
    />,
  );
  document.querySelector<HTMLElement>('[data-test-id=attendees-visible-button]')!.parentElement!.click();
  const link = page.getByText('Написать всем');
  // Without its target the link only changes the hash of this page, and doesn't open another one.
  link.element().removeAttribute('target');
  await link.click();
  expect([shown, isOpen, getInput().query()]).toEqual([['a@example.org', 'letter'], false, null]);
});

test('a long list renders only the attendees near its visible part', async () => {
  const many = Array.from({ length: 300 }, (_, index) => saved(`a${index}`));
  await render(<Owner selected={many} />);
  // 300 attendees and the organizer make 301, of which 3 are shown.
  await page.getByText('И ещё 298 участников').click();
  await page.getByText('+ Добавить участников').click();
  const list = document.querySelector('[data-test-id=chips] > div')!;
  await userEvent.keyboard('new@example.org{Enter}');
  // Adding someone must scroll the list to its end. The rows there are rendered only after the
  // scrolling, so this polls. Of the 302 chips fewer than 70 may exist at once.
  await expect.poll(() => getChips().at(-1)).toBe('new@example.org');
  expect(list.scrollTop + list.clientHeight).toBe(list.scrollHeight);
  expect(getChips().length).toBeLessThan(70);
  list.scrollTop = 0;
  await expect.poll(() => getChips()[0]).toBe('Вы — организатор');
});
