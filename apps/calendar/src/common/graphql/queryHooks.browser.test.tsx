/*
 * Runs the query hooks in rendered components, with a real client and cache and a link that
 * answers from a prepared list. One test follows the results that `useOnQueryLoaded` reports, the
 * other follows successive updates of the local state.
 */
import { ApolloClient } from '@apollo/client/core';
import { ApolloLink } from '@apollo/client/link';
import { ApolloProvider, useQuery } from '@apollo/client/react';
import { gql } from '@quillon/calendar-api';
import { defer, delay, of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { initCache } from './initCache';
import { useApolloLocalState } from './localState';
import { useOnQueryLoaded } from './useOnQueryLoaded';

const makeClient = (responses: object[] = []) => {
  // Each request takes the next response. The delay leaves time for a render with `loading` set:
  // without that change, the effect in `useOnQueryLoaded` wouldn't run again for an equal result.
  const link = new ApolloLink(() => defer(() => of(responses.shift() ?? {}).pipe(delay(5))));
  const client = new ApolloClient({ cache: initCache(), link });
  const wrapper = ({ children }: { children: React.ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  );
  return { client, wrapper };
};

it('reports every result of a query, including equal and failed ones', async () => {
  const query = gql<{ title: string }>('{ title }');
  const data = { title: 'a' };
  const { wrapper, client } = makeClient([{ data }, { data }, { errors: [{ message: 'lost' }] }, { data }]);
  // With `cache-and-network` this value is shown while the request is still loading, so it must
  // not appear in the reports.
  client.writeQuery({ query, data: { title: 'stored' } });
  const reports: unknown[] = [];
  const { result } = await renderHook(
    () => {
      const state = useQuery(query, { fetchPolicy: 'cache-and-network' });
      useOnQueryLoaded(state, {
        onCompleted: ({ title }) => reports.push(title),
        onError: (error) => reports.push((error as Error).message),
      });
      return state;
    },
    { wrapper },
  );
  await vi.waitFor(() => expect(reports).toEqual(['a']));
  for (const expected of ['a', 'lost', 'a']) {
    // A refetch rejects when the response has errors. The hook reports that failure, so the
    // rejection is dropped here.
    await result.current.refetch().catch(() => {});
    await vi.waitFor(() => expect(reports.at(-1)).toBe(expected));
  }
  expect(reports).toEqual(['a', 'a', 'lost', 'a']);
});

it('keeps local values that are missing in an update, and passes the latest state to each update', async () => {
  const { wrapper } = makeClient();
  const { result, act } = await renderHook(() => useApolloLocalState(), { wrapper });
  expect(result.current.apolloLocalState).toEqual({ activeCalendarUid: null, updatedEventIntervals: [] });
  const { setApolloLocalState } = result.current;
  const add = (uid: string) =>
    setApolloLocalState(({ updatedEventIntervals }) => ({
      updatedEventIntervals: [...updatedEventIntervals, { uid, calendarUid: 'c' }],
    }));
  // The three updates run before the next render and use the setter from the first one. The second
  // `add` must still find the interval of the first.
  await act(() => {
    add('a');
    add('b');
    setApolloLocalState({ activeCalendarUid: 'c' });
  });
  expect(result.current.apolloLocalState).toMatchObject({
    activeCalendarUid: 'c',
    updatedEventIntervals: [{ uid: 'a' }, { uid: 'b' }],
  });
  // The same function after new renders means that it can be listed as an effect's dependency
  // without triggering it.
  expect(result.current.setApolloLocalState).toBe(setApolloLocalState);
});
