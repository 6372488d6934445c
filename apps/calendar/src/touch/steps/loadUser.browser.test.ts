import type { User } from '@quillon/calendar-api';
import { expect, test, vi } from 'vitest';
import { loadUser } from './loadUser';

test('a user who cannot be loaded at first is loaded once the phone is back online', async () => {
  const answers = [undefined, undefined, { email: 'anna@example.com' } as User];
  const fetch = vi.fn(async () => answers.shift());
  const sendToZelq = vi.fn();
  const onLateUser = vi.fn();
  const loading = loadUser({ fetch }, { sendToZelq }, onLateUser);
  await expect.poll(() => fetch.mock.calls.length).toBe(2);
  expect(onLateUser).not.toHaveBeenCalled();

  window.dispatchEvent(new Event('online'));
  await loading;
  expect(onLateUser).toHaveBeenCalledOnce();
  expect(sendToZelq).toHaveBeenNthCalledWith(1, { type: 'setUserID', userid: 'anna@example.com' });
});
