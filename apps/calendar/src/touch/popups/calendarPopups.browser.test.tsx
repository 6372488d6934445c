/*
 * Runs the real calendar forms through the popup context against an in-memory client: it creates a
 * calendar, renames it, then opens one that doesn't exist. The steps depend on each other, because
 * the uid found after the first save is the one edited next. Results are read back with queries
 * rather than from the forms.
 */
import { CalendarsQuery } from '@quillon/calendar-api';
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { renderHook } from 'vitest-browser-react';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { VantrelProvider } from '../../hooks/useVantrel';
import { type CommonServices, CommonServicesProvider } from '../../services/container';
import { createTestWorld } from '../../testing/testWorld';
import { PopupProvider } from './PopupProvider';
// Imported here so that the test doesn't wait for lazy loading.
import './PopupManager';
import '../../calendars/popups/CreateCalendarPopup';
import '../../calendars/popups/EditCalendarPopup';

test('the forms of calendars load and save in popups, outside the GraphQL provider of the page', async () => {
  const { client, logger } = createTestWorld();
  // The client is only in the common services and there is no `ApolloProvider` here, so the forms
  // get one only because `PopupManager` wraps its content in it.
  const wrapper = ({ children }: { children: ReactNode }) => (
    <VantrelProvider value={logger}>
      <CommonServicesProvider commonServices={{ client } as CommonServices}>
        <PopupProvider backdrop={false}>{children}</PopupProvider>
      </CommonServicesProvider>
    </VantrelProvider>
  );
  const popup = (await renderHook(usePopup, { wrapper })).result;
  const { showPopup } = popup.current;
  const title = page.getByRole('textbox', { name: 'Придумайте название' });
  // Bypasses the cache, so a title that was only updated locally wouldn't be found.
  const findSaved = async (name: string) => {
    const { data } = await client.query({ query: CalendarsQuery, fetchPolicy: 'no-cache' });
    return data!.calendars.find((calendar) => calendar.title === name);
  };

  showPopup({ type: PopupTypes.CREATE_CALENDAR_POPUP, data: {} });
  await title.fill('Дача');
  await page.getByRole('button', { name: 'Добавить', exact: true }).click();
  // The form disappears once it is done, so waiting for this keeps the query below from running
  // too early.
  await expect.element(title).not.toBeInTheDocument();
  const { uid } = (await findSaved('Дача'))!;

  const handleCloseClick = vi.fn();
  showPopup({ type: PopupTypes.EDIT_CALENDAR_POPUP, data: { uid, handleCloseClick } });
  await expect.element(title).toHaveTextContent('Дача');
  await title.fill('Сад');
  await page.getByRole('button', { name: 'Сохранить' }).click();
  await expect.element(title).not.toBeInTheDocument();
  expect(handleCloseClick).toHaveBeenCalledOnce();
  expect(await findSaved('Сад')).toMatchObject({ uid });

  // No calendar has this uid, so the form closes without any click. The expected count is 2
  // because the save above already made one call.
  showPopup({ type: PopupTypes.EDIT_CALENDAR_POPUP, data: { uid: 'unknown', handleCloseClick } });
  await expect.poll(() => handleCloseClick.mock.calls.length).toBe(2);
  await expect.poll(() => popup.current.isVisible).toBe(false);
});
