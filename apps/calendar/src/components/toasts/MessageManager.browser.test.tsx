/*
 * Tests the shared toast manager in a real DOM, with fake timers for hiding. The helpers wrap each
 * step in `flushSync`, so that React has rendered before the next assertion reads the container.
 */
import { flushSync } from 'react-dom';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { MessageErrorProps } from './MessageError';
import { messageManager } from './MessageManager';

const container = () => messageManager.errorContainer as HTMLElement;
const show = (request: MessageErrorProps) => flushSync(() => messageManager.show(request));
const pass = (time: number) => flushSync(() => vi.advanceTimersByTime(time));
const press = (id: string) =>
  flushSync(() => container().querySelector<HTMLElement>(`[data-test-id="message-${id}"]`)?.click());

beforeEach(() => {
  // Fakes just the two functions that the toast's timer uses and leaves other timing real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});

afterEach(() => {
  // The manager is shared by all tests, so a leftover toast would leak into the next one. It is
  // hidden while the fake timers are still installed, since unmounting clears its timer.
  flushSync(() => messageManager.hide());
  vi.useRealTimers();
});

test('a toast replaces the one before it and has its full six seconds', () => {
  const onHide = vi.fn();
  show({ error: 'Первая' });
  pass(5000);
  show({ error: 'Вторая', withButton: false, onHide });
  // The first toast would have ended 1000 ms into this wait. The second has its own timer, which
  // fires at 5999 + 1 = 6000 ms.
  pass(5999);
  expect(container().textContent).toBe('Вторая');
  pass(1);
  expect(container().textContent).toBe('');
  expect(onHide).toHaveBeenCalledOnce();
});

test('a retry hides its toast, but not the new one if it fails again at once', () => {
  const retry = vi.fn();
  show({ error: 'Нет связи', onClick: retry });
  press('button');
  expect(retry).toHaveBeenCalledOnce();
  expect(container().textContent).toBe('');

  // The retry shows its toast before the old one's hide handler runs. That handler finds a newer
  // id and leaves the container alone.
  show({ error: 'Нет связи', onClick: () => messageManager.show({ error: 'Снова нет связи' }) });
  press('button');
  expect(container().textContent).toContain('Снова нет связи');
  press('cross');
  expect(container().textContent).toBe('');
});

test('an error about an event stays until the next attempt on that event, even if its uid has changed', () => {
  let uid = 'OLD';
  const attempt = (getEvent: () => string) => flushSync(() => messageManager.hide(getEvent));
  const showToast = () => {
    show({ error: 'Не сохранено' });
    // The link to the event must be made even when the callback throws after showing its toast.
    throw new Error('Passed on');
  };
  expect(() => messageManager.showForEvent(() => uid, showToast)).toThrow('Passed on');
  // The toast holds a function, not a uid, so it now belongs to `NEW` and an attempt on `OLD`
  // doesn't match. An attempt whose uid can't be read matches nothing either.
  uid = 'NEW';
  attempt(() => 'OLD');
  attempt(() => {
    throw new Error('The uid is unknown');
  });
  expect(container().textContent).toContain('Не сохранено');
  attempt(() => 'NEW');
  expect(container().textContent).toBe('');
});
