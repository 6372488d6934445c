/*
 * Tests the list of reminders together with the popup for a custom time, at the size of a phone
 * screen. `Owner` plays the parent that stores each change, and `open` renders it with a test
 * server that holds back its answers. The tests then read the rows from test IDs such as
 * `reminder-900-email`, which contain the interval in seconds and the type.
 */
import { FeaturesQuery, type ReminderRecord, ReminderType } from '@quillon/calendar-api';
import { type ComponentProps, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Feature } from '../../common/user/features';
import type { PopupPayload } from '../../hooks/popup/PopupData';
import { PopupContext } from '../../hooks/popup/usePopup';
import { createTestWorld } from '../../testing/testWorld';
import { setTheme } from '../../testing/theme';
import { CustomRemindersPopup } from './CustomRemindersPopup';
import { Reminders } from './Reminders';

setTheme();
beforeEach(() => page.viewport(375, 700));
// The viewport outlives a single test, so it is set back each time.
afterEach(() => page.viewport(1024, 700));

const { email, sms, notify } = ReminderType;
const make = (interval: number, type = email): ReminderRecord => ({ interval, type });

const onChange = vi.fn();

// Some tests compare the complete list of calls, so none may be left over from an earlier test.
afterEach(() => onChange.mockReset());

/** Replaces the list that the parent passes to the editor. */
let replace: (reminders: ReminderRecord[]) => void;

/** A parent that passes each changed list back to the editor, and shows the editor's popup. */
function Owner({ reminders: initialReminders = [], ...props }: ComponentProps<typeof Reminders>) {
  const [reminders, setReminders] = useState(initialReminders);
  const [popup, showPopup] = useState<PopupPayload>();
  // Lets a test change the list from outside, without a call of `onChange`.
  replace = setReminders;
  // Stands in for the app's popup handling: it holds one payload at a time, and undefined means
  // closed.
  const popups = {
    isVisible: Boolean(popup),
    showPopup,
    hidePopup: () => showPopup(undefined),
    popupRootRef: { current: null },
  };
  // `props` come after the defaults, so a test can pass `isEditable: false`. `reminders` and
  // `onChange` come last, because the owner's state must win.
  return (
    <PopupContext value={popups}>
      <Reminders
        isEditable
        useNativeSelect
        reminderTestId="reminder"
        {...props}
        reminders={reminders}
        onChange={(next) => {
          onChange(next);
          setReminders(next);
        }}
      />
      {popup && <CustomRemindersPopup {...(popup.data as ComponentProps<typeof CustomRemindersPopup>)} />}
    </PopupContext>
  );
}

/** Without `features`, they are still loading until `respond` is called. The user then has none. */
async function open({ features, ...props }: ComponentProps<typeof Reminders> & { features?: Feature[] }) {
  const { client, wrapper, server } = createTestWorld({ user: { features: [] } });
  let respond = () => {};
  // Each request waits for its promise, and `respond` then releases the latest one.
  server.beforeRequest = () =>
    new Promise<void>((resolve) => {
      respond = resolve;
    });
  // Puts the features in the client's cache before rendering, so the test needn't wait for the
  // server.
  if (features) client.writeQuery({ query: FeaturesQuery, data: { user: { features } } });
  await render(<Owner {...props} />, { wrapper });
  // Calls `respond` through a function, because the variable is reassigned when a request arrives.
  // Returning its current value could hand out the empty function.
  return { respond: () => respond() };
}

const getRows = () =>
  [...document.querySelectorAll('[data-test-id^="reminder-"]')].map((row) =>
    row.getAttribute('data-test-id'),
  );
/**
 * Covers the whole document, so the popup's select for the unit is included while the popup is
 * open.
 */
const getShownTexts = () =>
  [...document.querySelectorAll('select')].map((select) => select.selectedOptions[0]!.text.trim());
const addButton = page.getByRole('button', { name: 'Добавить напоминание' });
const press = (name: string) => userEvent.click(page.getByRole('button', { name }));

test('reminders are added up to five, as copies of the last one, and deleted', async () => {
  await open({ features: [] });
  await userEvent.click(addButton);
  expect(onChange).toHaveBeenLastCalledWith([make(900)]);
  // Each row has two selects, the channel and then the time. Index 1 is therefore the time of the
  // first row, and index 3 further down that of the second.
  await userEvent.selectOptions(page.getByRole('combobox').nth(1), 'за 1 час');
  // Starts at 1 for the reminder that already exists, so four clicks make five.
  for (let count = 1; count < 5; count += 1) await userEvent.click(addButton);
  expect(getRows()).toEqual(Array(5).fill('reminder-3600-email'));
  await expect.element(addButton).not.toBeInTheDocument();

  await userEvent.selectOptions(page.getByRole('combobox').nth(3), 'в момент события');
  // Deleting the first row moves the changed one to the top, which shows that the right row was
  // removed.
  await userEvent.click(page.getByRole('button', { name: 'Удалить напоминание' }).nth(0));
  expect(getRows()).toEqual(['reminder-0-email', ...Array(3).fill('reminder-3600-email')]);
});

test('shows a new list from its props without calling onChange', async () => {
  await open({ features: [], reminders: [make(900)] });
  replace([make(5400), make(0)]);
  await vi.waitFor(() => expect(getRows()).toEqual(['reminder-5400-email', 'reminder-0-email']));
  // 5400 seconds are one and a half hours.
  expect(getShownTexts()).toEqual(['Почта', 'за 1 час 30 мин.', 'Почта', 'в момент события']);
  expect(onChange).not.toHaveBeenCalled();
});

test('removes reminders of an unavailable channel, but only once the features have loaded', async () => {
  const { respond } = await open({ reminders: [make(900, notify), make(900, sms)] });
  // Without the features, it isn't known yet which channels are available, so both rows must stay.
  expect(getRows()).toHaveLength(2);
  expect(onChange).not.toHaveBeenCalled();
  respond();
  // Expects a single call, whose only argument is the list without the `notify` reminder. The SMS
  // reminder stays, although this user can't choose that channel.
  await vi.waitFor(() => expect(onChange.mock.calls).toEqual([[[make(900, sms)]]]));
  // Blank, because the user has no SMS option. A native select would otherwise show the first channel.
  await expect.poll(getShownTexts).toEqual(['', 'за 15 мин.']);
});

test('a custom time is set in a popup, and the select keeps its value until then', async () => {
  await open({ features: [Feature.CUSTOM_REMINDERS_TOUCH], reminders: [make(900)] });
  const time = page.getByRole('combobox').nth(1);
  await userEvent.selectOptions(time, 'другое...');
  // The second select still shows the old time, although the user has just picked another option
  // there. The third text is the unit in the popup.
  expect(getShownTexts()).toEqual(['Почта', 'за 15 мин.', 'мин.']);
  const count = page.getByRole('textbox');
  await expect.element(count).toHaveValue('15');

  await userEvent.clear(count);
  await expect.element(page.getByRole('button', { name: 'Сохранить' })).toBeDisabled();
  await userEvent.type(count, '2');
  // The unit's name follows the count, so for 2 the option reads "часа".
  await userEvent.selectOptions(page.getByRole('combobox').nth(2), 'часа');
  await press('Сохранить');
  expect(getShownTexts()).toEqual(['Почта', 'за 2 часа']);
  // Exactly one call shows that neither opening the popup nor typing in it changed the reminder.
  expect(onChange).toHaveBeenCalledExactlyOnceWith([make(7200)]);
});

test('a read-only list shows texts, and marks the reminders that have been sent', async () => {
  // The event starts in 10 minutes. A reminder 900 seconds ahead was due 5 minutes ago and counts
  // as sent, while the one at the start is still to come.
  const eventTime = new Date(Date.now() + 10 * 60_000);
  await open({ features: [], isEditable: false, eventTime, reminders: [make(900), make(0, sms)] });
  expect(document.querySelectorAll('select, button')).toHaveLength(0);
  await userEvent.hover(document.querySelector('[data-test-id="reminder-900-email"] svg')!);
  await expect.element(page.getByText('Уведомление отправлено')).toBeVisible();
  expect(document.querySelector('[data-test-id="reminder-0-sms"]')!.textContent).toBe('в момент события');
});

test('reminders of an unknown type are listed, too', async () => {
  // The features are loaded here, so the clean-up of unavailable channels can run, but it must not
  // remove a type that it doesn't know.
  await open({ reminders: [make(300, 'pager' as ReminderType), make(600)], features: [] });
  expect(getRows()).toHaveLength(2);
});
