/*
 * Runs the suggestions hook in a browser with event lists on both sides of the personal limit, and
 * with the build switch on and off. Each row waits for the user's features before it checks the
 * result.
 */
import { CalendarType, FeaturesQuery } from '@quillon/calendar-api';
import { afterEach, expect, it, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createTestWorld } from '../../../testing/testWorld';
import { useUser } from '../../../user/useUser';
import { useCreateEventSuggestions } from './useCreateEventSuggestions';

afterEach(() => {
  vi.unstubAllEnvs();
});

it.each([
  [4, 'false', true],
  [5, 'false', false],
  [4, 'true', false],
])('with %i personal events, suggestions disabled: %s', async (count, isDisabled, isShown) => {
  vi.stubEnv('VITE_DISABLE_CREATE_EVENT_SUGGESTIONS', isDisabled);
  const { PERSONAL, SHARED, HOLIDAYS } = CalendarType;
  // The shared and the holiday event must not count: with 4 personal events the list has 6
  // entries, which would exceed the limit if all types counted.
  const types = [SHARED, HOLIDAYS, ...Array.from({ length: count }, () => PERSONAL)];
  const events = types.map((type) => ({ calendar: { type } }));
  const { result } = await renderHook(
    () => ({
      suggestions: useCreateEventSuggestions(events, new Date()),
      isLoaded: useUser(FeaturesQuery).loaded,
    }),
    { wrapper: createTestWorld().wrapper },
  );
  await expect.poll(() => result.current.isLoaded).toBe(true);
  expect(result.current.suggestions.isCreateEventSuggestionsShown).toBe(isShown);
});
