/*
 * Renders single popups in a browser with a fake popup context and checks what their callbacks
 * receive. `open` does the setup, and the tests then choose a range, type a comment and confirm as
 * a user would. The callbacks are mocks, so no request is sent.
 */
import { RecurrenceRange } from '@quillon/calendar-api';
import { createRef, type ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { PopupContext } from '../../hooks/popup/usePopup';
import { DeclineCommentPopup } from './DeclineCommentPopup';
import { DeleteRecurrencePopup } from './DeleteRecurrencePopup';
import { EditRecurrencePopup } from './EditRecurrencePopup';

const event = {
  uid: 'E1',
  calendar: 'C1',
  recurrenceID: '2026-12-23T10:00:00.000Z',
  recurrenceRange: RecurrenceRange.ONE,
};
const update = {
  uri: event,
  organizerEmail: 'anna@example.com',
  event: { from: new Date(0), to: new Date(1), fullDay: false, title: 'Планёрка' },
};

/**
 * `hidePopup` is a spy that removes nothing, so a test can keep using a popup after confirming it.
 */
async function open(popup: ReactNode) {
  const hidePopup = vi.fn();
  const value = {
    isVisible: true,
    showPopup: () => {},
    hidePopup,
    popupRootRef: createRef<HTMLDivElement>(),
  };
  const screen = await render(<PopupContext value={value}>{popup}</PopupContext>);
  const confirm = (name: string) => screen.getByRole('button', { name }).click();
  return { ...screen, hidePopup, confirm };
}

test('a change is sent once however often it is confirmed, and the popup waits for it to succeed', async () => {
  // Holds one function for each save, so the test decides when a save ends and whether it
  // succeeds.
  const finishSaves: ((isSaved: boolean) => void)[] = [];
  const handleUpdateEvent = vi.fn(
    () =>
      new Promise<void>((resolve, reject) => {
        finishSaves.push((isSaved) => (isSaved ? resolve() : reject(new Error('Network Error'))));
      }),
  );
  const { confirm, hidePopup, getByRole } = await open(
    <EditRecurrencePopup
      event={update}
      hideComment
      hideRange={RecurrenceRange.ONE}
      handleUpdateEvent={handleUpdateEvent}
    />,
  );
  // ONE is hidden, so the first range left, FOLLOWING, is preselected.
  await expect.element(getByRole('radio', { name: 'Это и последующее событие' })).toBeChecked();
  await expect.element(getByRole('radio', { name: 'Только это событие' })).not.toBeInTheDocument();
  await confirm('Изменить');
  // This click comes while the first save is still unfinished, so it must not start another.
  await confirm('Изменить');
  expect(handleUpdateEvent).toHaveBeenCalledOnce();
  finishSaves[0]?.(false);
  // The popup learns of the failure asynchronously, and a click before that is ignored. Clicking
  // is therefore repeated until the second save starts.
  await vi.waitFor(async () => {
    await confirm('Изменить');
    expect(handleUpdateEvent).toHaveBeenCalledTimes(2);
  });
  expect(hidePopup).not.toHaveBeenCalled();
  finishSaves[1]?.(true);
  await expect.poll(() => hidePopup.mock.calls.length).toBe(1);
  // The chosen range is added at the top level, while the one inside `uri` stays ONE. The comment
  // is empty because its field is hidden.
  expect(handleUpdateEvent).toHaveBeenLastCalledWith({
    event: {
      ...update,
      event: { ...update.event, comment: '' },
      recurrenceRange: RecurrenceRange.FOLLOWING,
    },
  });
});

test('a whole series is deleted without naming an occurrence', async () => {
  const handleDeleteEvent = vi.fn(async () => {});
  const { confirm, getByText } = await open(
    <DeleteRecurrencePopup
      event={event}
      hideRange={RecurrenceRange.FOLLOWING}
      handleDeleteEvent={handleDeleteEvent}
    />,
  );
  await getByText('Все события').click();
  await confirm('Удалить');
  // For ALL, `recurrenceID` is left out of the expected input, and the uid and calendar alone
  // identify the series.
  const { recurrenceID, ...series } = event;
  const all = { ...series, recurrenceRange: RecurrenceRange.ALL, comment: '' };
  expect(handleDeleteEvent).toHaveBeenLastCalledWith(all);
  // Going back to one occurrence in the same popup must bring its `recurrenceID` back.
  await getByText('Только это событие').click();
  await confirm('Удалить');
  const one = { ...all, recurrenceID, recurrenceRange: RecurrenceRange.ONE };
  expect(handleDeleteEvent).toHaveBeenLastCalledWith(one);
});

test('no more than 1000 characters of a comment are sent', async () => {
  const handleReactEvent = vi.fn();
  const { confirm, getByPlaceholder } = await open(
    <DeclineCommentPopup handleReactEvent={handleReactEvent} />,
  );
  await getByPlaceholder('Причина отказа').fill('я'.repeat(1200));
  await confirm('Отказаться');
  // Of the 1200 characters typed, the first 1000 are sent. The range is undefined because this
  // popup doesn't ask for one.
  expect(handleReactEvent).toHaveBeenCalledWith(undefined, 'я'.repeat(1000));
});
