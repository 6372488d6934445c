/*
 * Checks the date range that `fetch` puts into its query, with and without explicit dates.
 */
import type { ApolloClient } from '@apollo/client';
import { afterEach, expect, test, vi } from 'vitest';
import { HolidaysService } from './HolidaysService';

afterEach(() => {
  vi.useRealTimers();
});

test('without dates, holidays are loaded up to the end of next January', async () => {
  // The clock is set before `fetch`, whose default dates are computed at the call: August 2022
  // gives 1 January 2022, and that year plus one gives 31 January 2023.
  vi.useFakeTimers({ now: new Date(2022, 7, 14) });
  const query = vi.fn(async (_options: unknown) => ({ data: { holidays: [] } }));
  const service = new HolidaysService({ query } as unknown as ApolloClient);
  await service.fetch();
  await service.fetch(new Date(2022, 0, 1), new Date(2022, 11, 31));
  expect(query.mock.calls).toMatchObject([
    [{ variables: { from: '2022-01-01', to: '2023-01-31' } }],
    [{ variables: { from: '2022-01-01', to: '2022-12-31' } }],
  ]);
});
