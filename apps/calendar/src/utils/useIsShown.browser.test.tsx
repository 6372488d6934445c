/*
 * Checks that the ref from `useIsShown` turns false once a suspended page hides the current one.
 */
import { lazy, type RefObject, Suspense } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { useIsShown } from './useIsShown';

let isShown: RefObject<boolean>;
function Page() {
  isShown = useIsShown();
  return 'page';
}
/**
 * The promise never settles, so `NextPage` can't finish loading before the last check.
 */
const NextPage = lazy(() => new Promise<never>(() => {}));

test('a page is no longer shown while the code of the next one loads', async () => {
  const { rerender } = await render(<Page />, { wrapper: Suspense });
  expect(isShown.current).toBe(true);
  await rerender(<NextPage />);
  expect(isShown.current).toBe(false);
});
