/*
 * Drives the popup context end to end: page buttons request popups, the provider renders them, and
 * a popup closes itself through the same hook. A test component takes the place of a real entry in
 * the shared `popups` map, so the map has to be changed before the first popup is shown. The last
 * case uses the same screen without a provider.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { PopupProvider } from './PopupProvider';
import { popups } from './popups';

/**
 * Its text joins the uid and `isVisible`, as in "Первый true", so one text query shows which popup
 * is open and what state it sees.
 */
function TestPopup({ uid }: { uid: string }) {
  const { hidePopup, isVisible } = usePopup();
  return (
    <button type="button" onClick={hidePopup}>
      {uid} {String(isVisible)}
    </button>
  );
}

function Screen() {
  const { showPopup, isVisible } = usePopup();
  const show = (uid: string) => () => showPopup({ type: PopupTypes.EDIT_CALENDAR_POPUP, data: { uid } });
  return (
    <>
      <button type="button" onClick={show('Первый')}>
        Один
      </button>
      <button type="button" onClick={show('Второй')}>
        Два
      </button>
      {isVisible ? 'занято' : 'свободно'}
    </>
  );
}

test('shows one popup at a time, which can close itself and whose clicks do not reach the page', async () => {
  popups[PopupTypes.EDIT_CALENDAR_POPUP] = TestPopup;
  const onPageClick = vi.fn();
  const handleDestroy = vi.fn();
  const screen = await render(
    <div onClick={onPageClick}>
      <PopupProvider backdrop={false} handleDestroy={handleDestroy}>
        <Screen />
      </PopupProvider>
    </div>,
  );
  // Dispatches the event on the element itself, so an open popup that covers the button can't
  // block the press.
  const press = (name: string) =>
    screen
      .getByText(name, { exact: true })
      .element()
      .dispatchEvent(new MouseEvent('click', { bubbles: true }));
  press('Один');
  await expect.element(screen.getByText('Первый true')).toBeVisible();
  press('Два');
  await expect.element(screen.getByText('Второй true')).toBeVisible();
  await expect.element(screen.getByText('Первый true')).not.toBeInTheDocument();
  expect(handleDestroy).not.toHaveBeenCalled();
  // The presses above bubble from the page's buttons to the outer div, so they are forgotten
  // before the click inside the popup.
  onPageClick.mockClear();

  await screen.getByText('Второй true').click();
  await expect.element(screen.getByText('свободно')).toBeVisible();
  await expect.element(screen.getByText('Второй true')).not.toBeInTheDocument();
  expect(handleDestroy).toHaveBeenCalledOnce();
  expect(onPageClick).not.toHaveBeenCalled();
});

test('without a provider, showing a popup does nothing', async () => {
  const screen = await render(<Screen />);
  await screen.getByText('Один').click();
  await expect.element(screen.getByText('свободно')).toBeVisible();
});
