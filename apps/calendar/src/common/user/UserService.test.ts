/*
 * Runs `UserService` against a real Apollo client whose link answers from a table keyed by
 * operation name. `setUp` records the operations in the order they are sent, the calls to the
 * logger and the records that are published. The tests then compare that order with what `fetch`
 * resolves to, which shows when a creation follows a failed query and when it must not.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { of, throwError } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { defaultUser } from './defaultUser';
import { UserService } from './UserService';

const user = { ...defaultUser, email: 'anna@example.com' };

/**
 * An operation missing from `responses` gets a GraphQL error, which still counts as a response.
 * Only 'none' makes the link itself fail, like a lost connection.
 */
function setUp(responses: Record<string, ApolloLink.Result | 'none'>) {
  const operations: (string | undefined)[] = [];
  const link = new ApolloLink(({ operationName }) => {
    operations.push(operationName);
    const response = responses[operationName ?? ''];
    if (response === 'none') return throwError(() => new Error('Network Error'));
    return of(response ?? { errors: [{ message: 'unexpected' }] });
  });
  const sendWithoutQueue = vi.fn();
  const service = new UserService(new ApolloClient({ link, cache: new InMemoryCache() }), {
    sendWithoutQueue,
  });
  const onUser = vi.fn();
  service.user.subscribe(onUser);
  return { service, operations, sendWithoutQueue, onUser };
}

test('a user whom the back end does not know yet is created', async () => {
  const { service, operations, sendWithoutQueue, onUser } = setUp({
    UserQuery: { errors: [{ message: 'user not exists' }] },
    CreateUser: { data: { createUser: user } },
  });
  expect(await service.fetch()).toMatchObject(user);
  expect(operations).toEqual(['UserQuery', 'CreateUser']);
  expect(onUser).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(user));
  expect(sendWithoutQueue).not.toHaveBeenCalled();
});

test('calls that are made while the user is being loaded share one result', async () => {
  const { service, operations } = setUp({
    UserQuery: { errors: [{ message: 'user not exists' }] },
    CreateUser: { data: { createUser: user } },
  });
  // Both calls run before any response arrives, so the second finds the pending promise and
  // returns it.
  const [first, second] = await Promise.all([service.fetch(), service.fetch()]);
  expect(second).toBe(first);
  expect(operations).toEqual(['UserQuery', 'CreateUser']);
  // The shared promise is dropped once it settles, so this call queries again. It doesn't create
  // the user a second time, because the back end has already responded to a creation.
  await service.fetch();
  expect(operations).toEqual(['UserQuery', 'CreateUser', 'UserQuery']);
});

test.each([
  ['loading the user', 'get_user_error', ['UserQuery'], 'user not exists anymore'],
  ['creating the user', 'create_user_error', ['UserQuery', 'CreateUser'], 'user not exists'],
])('a failure of %s is counted, not thrown', async (_name, label, sent, message) => {
  // `CreateUser` isn't listed, so it fails with 'unexpected' if it is sent. The message must match
  // exactly: 'user not exists anymore' is a loading error and never leads to a creation.
  const { service, operations, sendWithoutQueue, onUser } = setUp({ UserQuery: { errors: [{ message }] } });
  expect(await service.fetch()).toBeUndefined();
  expect(operations).toEqual(sent);
  expect(sendWithoutQueue).toHaveBeenCalledExactlyOnceWith(
    label,
    expect.objectContaining({ rlog: 'calendar_user_err' }),
  );
  expect(onUser).not.toHaveBeenCalled();
});

test.each<[string, ApolloLink.Result | 'none', number]>([
  ['fails with an error', { errors: [{ message: 'no licence' }] }, 1],
  ['returns no user', { data: { createUser: null } }, 1],
  ['gets no response', 'none', 3],
])('creation is retried only if there was no response: it %s', async (_name, CreateUser, creations) => {
  const { service, operations } = setUp({
    UserQuery: { errors: [{ message: 'user not exists' }] },
    CreateUser,
  });
  // The calls run one after another, since concurrent ones would share a single attempt. A null
  // user counts as a response although `fetch` fails, so 1 creation is sent in 3 attempts; without
  // a response, each attempt sends one.
  for (let attempt = 0; attempt < 3; attempt++) expect(await service.fetch()).toBeUndefined();
  expect(operations.filter((name) => name === 'UserQuery')).toHaveLength(3);
  expect(operations.filter((name) => name === 'CreateUser')).toHaveLength(creations);
});
