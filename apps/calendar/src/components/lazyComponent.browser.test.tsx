/*
 * Checks that a component whose code was loaded with `preload` renders without suspending.
 */
import { Suspense } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { lazyComponent } from './lazyComponent';

const Greeting = ({ name }: { name: string }) => `Привет, ${name}`;

test('renders without the fallback when the code is already loaded', async () => {
  const Later = lazyComponent(async () => ({ default: Greeting }));
  await Later.preload();

  // Records even a brief appearance of the fallback, which the final text wouldn't reveal.
  const renderFallback = vi.fn(() => null);
  const Fallback = renderFallback;
  const { container } = await render(
    <Suspense fallback={<Fallback />}>
      <Later name="Анна" />
    </Suspense>,
  );
  expect(container.textContent).toBe('Привет, Анна');
  expect(renderFallback).not.toHaveBeenCalled();
});
