/*
 * Tests the user hooks with an Apollo client whose link answers only when the test tells it to.
 * `setUp` gives each test its own client and empty cache, and `respond` delivers the one response,
 * so the states before and after it can be checked separately. The test of the order fills the
 * cache instead and never responds.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { FeaturesQuery, UserQuery } from '@quillon/calendar-api';
import type { ReactNode } from 'react';
import { Subject } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { defaultUser } from '../common/user/defaultUser';
import { Feature } from '../common/user/features';
import { useHasFeatures } from './useHasFeatures';
import { useUser } from './useUser';

const user = { ...defaultUser, email: 'anna@example.com', features: ['call'] };

function setUp() {
  // A `Subject` doesn't replay values, so `respond` has to be called after the hook has been
  // rendered and has sent its query; an earlier response would be lost.
  const responses = new Subject<ApolloLink.Result>();
  const client = new ApolloClient({ link: new ApolloLink(() => responses), cache: new InMemoryCache() });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  );
  const respond = (result: ApolloLink.Result) => {
    responses.next(result);
    responses.complete();
  };
  return { client, wrapper, respond };
}

test('useUser returns the default user until the record is loaded', async () => {
  const { wrapper, respond } = setUp();
  const onCompleted = vi.fn();
  const { result } = await renderHook(() => useUser(UserQuery, { onCompleted }), { wrapper });
  expect(result.current).toMatchObject({ user: defaultUser, loading: true, loaded: false });
  respond({ data: { user } });
  await expect.poll(() => result.current).toMatchObject({ user, loading: false, loaded: true });
  expect(onCompleted).toHaveBeenCalledOnce();
});

test('features are returned in the order of the requested names', async () => {
  const { client, wrapper } = setUp();
  // The cached result answers the query, which is why `featuresLoaded` is true below without a
  // response.
  client.writeQuery({ query: FeaturesQuery, data: { user: { features: ['call'] } } });
  // The user's only feature is requested second, so the result must be `[false, true]`: one entry
  // for each name, including those the user lacks.
  const { result } = await renderHook(() => useHasFeatures([Feature.INBOX_PAGE, Feature.CALL]), { wrapper });
  expect(result.current).toEqual({ features: [false, true], featuresLoaded: true, featuresError: false });
});

test('after a failure no feature is on', async () => {
  const { wrapper, respond } = setUp();
  const { result } = await renderHook(() => useHasFeatures([Feature.CALL]), { wrapper });
  // An error also ends the loading, so `featuresLoaded` becomes true here, and only
  // `featuresError` tells a failure from a user without the feature.
  respond({ errors: [{ message: 'broken' }] });
  await expect
    .poll(() => result.current)
    .toEqual({ features: [false], featuresLoaded: true, featuresError: true });
});
