import { useState } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { type FormAttendee, makeNoNameAttendee, makeOrganizer } from '../../helpers/attendees/FormAttendee';
import { setTheme } from '../../testing/theme';
import { AttendeesSelect } from './AttendeesSelect';
import type { AttendeesSelectProps } from './AttendeesSelectProps';

setTheme();

const organizer = makeOrganizer({ email: 'me@example.org', name: 'Я' });
const attendee = (email: string, fields: Partial<FormAttendee> = {}): FormAttendee => ({
  ...makeNoNameAttendee(`${email}@example.org`),
  avatar: '',
  name: email,
  ...fields,
});
const saved = (email: string) => attendee(email, { isVirtual: false });

/** What the picker told its owner, in order. Openings and closings stand apart: they can come twice. */
const reports: string[] = [];
let isOpen = false;

beforeEach(() => {
  reports.length = 0;
  isOpen = false;
});

function Owner(props: Partial<AttendeesSelectProps>) {
  const [selected, setSelected] = useState(props.selected ?? []);
  const [value, setValue] = useState('');
  const add = (added: FormAttendee) => {
    setSelected((current) => [...current, added]);
    setValue('');
  };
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
const getTexts = (selector: string) =>
  [...document.querySelectorAll(selector)].map(({ textContent }) => textContent);
const getChips = () => getTexts('[data-attendee-status]');
const getText = () => getTexts('[data-attendee-status], [data-test-id=hint]').join(' ');
const pressElsewhere = () => page.getByText('elsewhere').click();
const getCross = (name: string) => page.getByRole('button', { name: `Удалить: ${name}` });

test.each<[count: number, props: Partial<AttendeesSelectProps>, chips: number, hint: string]>([
  [1, {}, 0, ''],
  [1, { allowAdd: false }, 1, ''],
  [3, {}, 3, '+ Добавить участников'],
  [3, { allowAdd: false }, 3, ''],
  [4, {}, 3, 'И ещё 1 участник'],
  [5, { allowAdd: false }, 3, 'И ещё 2 участника'],
  [8, {}, 3, 'И ещё 5 участников'],
])('%i people at rest %o', async (count, props, chips, hint) => {
  const selected = Array.from({ length: count - 1 }, (_, index) => saved(`a${index}`));
  await render(<Owner {...props} selected={selected} />);
  const names = ['Вы — организатор', 'a0', 'a1'].slice(0, chips);
  expect(getText()).toBe([...names, hint].filter(Boolean).join(' '));
  expect(getInput().query() !== null).toBe(count === 1 && props.allowAdd !== false);
});

test('a typed address joins without its full stop; other text stays', async () => {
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

test('of a pasted list every address joins, and the rest stays in view', async () => {
  await render(<Owner />);
  await getInput().click();
  await userEvent.keyboard('a@example.org, b@example; c@example.org');
  await pressElsewhere();
  expect([getText(), (getInput().element() as HTMLInputElement).value]).toEqual([
    'Вы — организатор a@example.org c@example.org',
    'b@example',
  ]);
});

test.each([
  ['press elsewhere', pressElsewhere],
  ['Tab key', () => userEvent.keyboard('{Tab}')],
  [
    'press that nobody hears of, as on a disabled button',
    async () => {
      const stop = (event: Event) => event.stopImmediatePropagation();
      window.addEventListener('mousedown', stop, true);
      await pressElsewhere();
      window.removeEventListener('mousedown', stop, true);
    },
  ],
])('a typed address joins at a %s, and contacts can be chosen after it', async (_, leave) => {
  await render(<Owner selected={[saved('a')]} options={[attendee('c'), attendee('d')]} />);
  await page.getByText('+ Добавить участников').click();
  await userEvent.keyboard('b@example.org');
  await leave();
  expect([reports, isOpen]).toEqual([['email b@example.org'], false]);
  await page.getByText('+ Добавить участников').click();
  // At first it may be the second half of a double tap.
  const tap = () => page.getByRole('option', { name: 'c@' }).click();
  await expect.poll(() => tap().then(() => reports.length)).toBe(2);
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');
  expect(reports.slice(1)).toEqual(['select c', 'select d']);
});

test('somebody who is alone in a list without an organizer shows', async () => {
  await render(<Owner organizer={null} attendeesCount={1} selected={[saved('a')]} />);
  expect(getText()).toBe('a + Добавить участников');
});

test('a long list opens with one press, the input with the next; outside it folds up', async () => {
  await render(<Owner selected={['a', 'b', 'c', 'd'].map(saved)} />);
  await page.getByText('И ещё 2 участника').click();
  expect(getText()).toBe('Вы — организатор a b c d + Добавить участников');
  await page.getByText('+ Добавить участников').click();
  expect(document.activeElement).toBe(getInput().element());
  await pressElsewhere();
  expect([isOpen, getText()]).toEqual([false, 'Вы — организатор a b И ещё 2 участника']);
});

test('a cross removes a person and leaves the input open; saved people need the right to it', async () => {
  await render(<Owner allowDelete={false} selected={[saved('a'), attendee('b')]} />);
  expect(getCross('a').query()).toBeNull();
  await getCross('b').click();
  expect([reports, document.activeElement]).toEqual([['delete b@example.org'], getInput().element()]);
});

test('Backspace removes the newest person, but nobody who was saved', async () => {
  await render(<Owner selected={[saved('a'), attendee('b')]} />);
  await page.getByText('+ Добавить участников').click();
  await userEvent.keyboard('{Backspace}{Backspace}');
  expect(reports).toEqual(['delete b@example.org']);
});

test('the arrows walk through the options and Enter chooses one', async () => {
  await render(<Owner options={['a', 'b', 'c'].map((name) => attendee(name))} />);
  const getFocused = () => document.activeElement?.textContent;
  await getInput().click();
  await userEvent.keyboard('{ArrowDown}');
  expect(getFocused()).toBe('aa@example.org');
  await userEvent.keyboard('{ArrowUp}');
  expect(document.activeElement).toBe(getInput().element());
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{ArrowDown}{ArrowDown}');
  expect(getFocused()).toBe('cc@example.org');
  await userEvent.keyboard('{Enter}x');
  expect([reports, (getInput().element() as HTMLInputElement).value]).toEqual([['select c'], 'x']);
});

test('without options the keys choose nobody, and options that come later leave the focus alone', async () => {
  const { rerender } = await render(<Owner />);
  await getInput().click();
  await userEvent.keyboard('{ArrowDown}{Enter}{ArrowDown}i');
  await rerender(<Owner options={[attendee('a')]} />);
  expect([reports, document.activeElement]).toEqual([[], getInput().element()]);
});

test('one Enter adds the typed address alone, or else the first option, but nobody who was not typed', async () => {
  await render(<Owner handleKeyboardKeys options={[attendee('a')]} />);
  await getInput().click();
  await userEvent.keyboard('b@example.org{Enter}A@ex{Enter}{Enter}boris{Enter}');
  expect([reports, (getInput().element() as HTMLInputElement).value]).toEqual([
    ['email b@example.org', 'select a'],
    'boris',
  ]);
});

test('a double tap chooses nobody else, not even on a phone that is slow to hear of it', async () => {
  await render(<Owner options={[attendee('a')]} />);
  await getInput().click();
  const option = document.querySelector<HTMLElement>('[role=option] > *')!;
  const taps = ['mousedown', 'click', 'mousedown', 'click'].map(
    (type) => new MouseEvent(type, { bubbles: true }),
  );
  for (const tap of taps.slice(0, 2)) option.dispatchEvent(tap);
  await new Promise((resolve) => setTimeout(resolve, 400));
  for (const tap of taps.slice(2)) option.dispatchEvent(tap);
  expect([reports, document.activeElement]).toEqual([['select a'], getInput().element()]);
});

test('the keyboard finds its way in, and out at both ends', async () => {
  await render(
    <>
      <button type="button">before</button>
      <Owner selected={[saved('a')]} />
    </>,
  );
  await page.getByText('before').click();
  await userEvent.keyboard('{Tab}{Tab}');
  expect(document.activeElement).toBe(getInput().element());
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
  expect([document.activeElement?.textContent, isOpen]).toEqual(['before', false]);
  await userEvent.keyboard('{Tab}{Tab}{Tab}');
  expect([document.activeElement?.textContent, isOpen]).toEqual(['elsewhere', false]);
});

test('Escape closes the picker for its owner, and the text stays', async () => {
  await render(<Owner />);
  await getInput().click();
  await userEvent.keyboard('iv{Escape}a');
  expect([isOpen, (getInput().element() as HTMLInputElement).value]).toEqual([false, 'iva']);
});

test('eye and letter work without opening the picker', async () => {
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
  link.element().removeAttribute('target');
  await link.click();
  expect([shown, isOpen, getInput().query()]).toEqual([['a@example.org', 'letter'], false, null]);
});

test('of hundreds of people only those near the part in view are drawn', async () => {
  const many = Array.from({ length: 300 }, (_, index) => saved(`a${index}`));
  await render(<Owner selected={many} />);
  await page.getByText('И ещё 298 участников').click();
  await page.getByText('+ Добавить участников').click();
  const list = document.querySelector('[data-test-id=chips] > div')!;
  await userEvent.keyboard('new@example.org{Enter}');
  await expect.poll(() => getChips().at(-1)).toBe('new@example.org');
  expect(list.scrollTop + list.clientHeight).toBe(list.scrollHeight);
  expect(getChips().length).toBeLessThan(70);
  list.scrollTop = 0;
  await expect.poll(() => getChips()[0]).toBe('Вы — организатор');
});
