import { Suspense } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { lazyComponent } from './lazyComponent';

const Greeting = ({ name }: { name: string }) => `Привет, ${name}`;

test('code that is there is drawn at once; code that could not be loaded is asked for again', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const load = vi
    .fn(async () => ({ default: Greeting }))
    .mockRejectedValueOnce(new TypeError('Failed to fetch dynamically imported module'));
  const Later = lazyComponent(load);
  const loading = Later.preload();
  await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
  await loading;

  const drawWaiting = vi.fn(() => null);
  const Waiting = drawWaiting;
  const { container } = await render(
    <Suspense fallback={<Waiting />}>
      <Later name="Анна" />
    </Suspense>,
  );
  expect(container.textContent).toBe('Привет, Анна');
  expect(drawWaiting).not.toHaveBeenCalled();
  expect(load).toHaveBeenCalledTimes(2);
});
