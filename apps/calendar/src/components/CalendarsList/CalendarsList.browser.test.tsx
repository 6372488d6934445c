/*
 * Renders the list in a browser and checks its groups, their order and their buttons. The table of
 * cases compares the whole list at once, as the strings that `describeList` makes from the page.
 * The other tests click buttons and titles, and check the callbacks and what stays visible.
 */
import { Access, CalendarStatus, CalendarType, type ListedCalendar } from '@quillon/calendar-api';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { createTestWorld } from '../../testing/testWorld';
import { CalendarsList } from './CalendarsList';

const { PERSONAL, SHARED, HOLIDAYS, LOCKED } = CalendarType;

/**
 * The title is also the uid, so titles within a list have to differ, and `onEdit` is expected to
 * receive the title.
 */
const calendar = (title: string, type: CalendarType, sortWeight = 1): ListedCalendar => ({
  uid: title,
  title,
  type,
  sortWeight,
  color: '#9EDBFF',
  status: CalendarStatus.ACCEPTED,
  owner: { email: 'anna.sokolova@example.com', name: 'Анна Соколова' },
  isDefault: false,
  access: Access.FULL,
});

/**
 * Not in the order in which they are shown: "Первая" has weight 1 and has to come before "Вторая"
 * with weight 5, and the personal group before the others.
 */
const calendars = [
  calendar('Расписание', LOCKED),
  calendar('Праздники', HOLIDAYS),
  calendar('Вторая', PERSONAL, 5),
  calendar('Первая', PERSONAL, 1),
];

/** Lists the groups, with a "+" if they have an add button, and the calendars, with a ">" if they can be edited. */
function describeList(root: Element) {
  // The matches come in document order, so each group is followed by its calendars.
  return [...root.querySelectorAll('[aria-expanded], [data-role="calendar"]')].map((line) => {
    const isGroup = line.hasAttribute('aria-expanded');
    // A group's add button is the element right after its title. A calendar's first button is the
    // toggle, so a second one means that it can be edited: "Первая" with two buttons becomes
    // "Первая>". If the element is missing, nothing is appended.
    const mark = isGroup ? line.nextElementSibling && '+' : line.querySelectorAll('button')[1] && '>';
    return `${line.textContent}${mark ?? ''}`;
  });
}

/**
 * Shared by all tests here. The cases in the table only render the list, so they add no calls to
 * the exact count checked later.
 */
const onAdd = vi.fn();
const onEdit = vi.fn();

// Even with `onEdit`, holidays and locked calendars get no ">". The group of other services gets
// its "+" in the case with `enableExport`.
test.each([
  ['no calendars and no editing', { calendars: [] }, []],
  ['no calendars, but editing', { calendars: [], onAdd, onEdit }, ['Личные+', 'События+']],
  [
    'no editing',
    { calendars },
    ['Личные', 'Первая', 'Вторая', 'События', 'Праздники', 'Из других сервисов', 'Расписание'],
  ],
  [
    'editing',
    { calendars, onAdd, onEdit },
    ['Личные+', 'Первая>', 'Вторая>', 'События+', 'Праздники', 'Из других сервисов', 'Расписание'],
  ],
  [
    'editing, including calendars from other services',
    { calendars: [calendar('', SHARED)], onAdd, onEdit, enableExport: true },
    ['Личные+', 'Общие', 'Без названия>', 'События+', 'Из других сервисов+'],
  ],
])('lists groups and calendars with %s', async (_, props, expected) => {
  const { container } = await render(<CalendarsList {...props} />, { wrapper: createTestWorld().wrapper });
  expect(describeList(container)).toEqual(expected);
});

test('the two buttons of a calendar have different accessible names', async () => {
  const screen = await render(<CalendarsList calendars={calendars} onEdit={onEdit} />, {
    wrapper: createTestWorld().wrapper,
  });
  // Without `exact`, the name would also match the toggle, "Показывать: Первая".
  await screen.getByRole('button', { name: 'Первая', exact: true }).click();
  expect(onEdit).toHaveBeenCalledExactlyOnceWith('Первая', PERSONAL);
  const toggle = screen.getByRole('button', { name: 'Показывать: Первая' });
  await expect.element(toggle).toHaveAttribute('aria-pressed', 'true');
});

test('a group collapses when its title is clicked, but not when its add button is', async () => {
  const screen = await render(<CalendarsList calendars={calendars} onAdd={onAdd} />, {
    wrapper: createTestWorld().wrapper,
  });
  await screen.getByRole('button', { name: 'Добавить: Личные' }).click();
  expect(onAdd).toHaveBeenCalledWith(PERSONAL);
  // Has to be checked between the clicks: if the add button collapsed the group, the next click
  // would expand it again.
  await expect.element(screen.getByText('Первая')).toBeVisible();
  await screen.getByText('Личные', { exact: true }).click();
  await expect.element(screen.getByText('Первая')).not.toBeVisible();
});
