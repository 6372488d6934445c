/*
 * Checks the schema against the GraphQL documents that the client package exports, and the back
 * end's replies to faulty requests. The documents are collected from the package's exports when
 * the module loads and are only validated, not executed. The other tests send requests to a test
 * back end with the 'empty' set.
 */
import * as api from '@quillon/calendar-api';
import { type DocumentNode, Kind, print, validate } from 'graphql';
import { describe, expect, it } from 'vitest';
import { schema } from './schema';
import { createTestBackend } from './testing';

/**
 * Only the first definition counts, so a document that starts with a fragment is left out.
 */
const isOperation = (value: unknown): value is DocumentNode =>
  typeof value === 'object' &&
  value !== null &&
  'definitions' in value &&
  (value as DocumentNode).definitions[0]?.kind === Kind.OPERATION_DEFINITION;

/** Documents that never reach this back end: local values, and requests to other services. */
const isElsewhere = (document: DocumentNode) => /@(client|rest)\b/.test(print(document));

/**
 * Going through all exports means that a new document of the client is covered without a change
 * here.
 */
const documents = Object.entries(api).filter(
  (entry): entry is [string, DocumentNode & (typeof entry)[1]] =>
    isOperation(entry[1]) && !isElsewhere(entry[1]),
);

it('the schema accepts every document of the client', () => {
  // Without this lower bound, a filter that matches nothing would leave no faults and the test
  // would pass.
  expect(documents.length).toBeGreaterThan(25);
  // Faults are collected under their export names, so one run shows them all.
  const faults = documents.flatMap(([name, document]) =>
    validate(schema, document).map(({ message }) => `${name}: ${message}`),
  );
  expect(faults).toEqual([]);
});

describe('a document that the schema does not allow is refused with the reason', () => {
  it.each([
    ['an unknown field', '{ user { nickname } }', {}, 'Cannot query field "nickname" on type "User".'],
    [
      'a variable of the wrong type',
      'query Calendar($uid: String!) { calendar(uid: $uid) { uid } }',
      { uid: 'a' },
      'Variable "$uid" of type "String!" used in position expecting type "UID!".',
    ],
    [
      'a variable that nothing uses',
      'query Unused($uid: UID) { user { email } }',
      {},
      'Variable "$uid" is never used in operation "Unused".',
    ],
    [
      'a value that does not fit its type',
      print(api.FetchEventsQuery),
      { from: '2021-03-05T10:00:00', to: '2021-03-06T10:00:00Z' },
      'a date and time with its zone is expected',
    ],
    ['no GraphQL at all', 'query {', {}, 'Syntax Error'],
  ])('%s', async (_, query, variables, reason) => {
    const { status, body } = await createTestBackend({ set: 'empty' }).send(query, variables);
    expect(status).toBe(400);
    // A refused request must not carry even a partial result.
    expect(body.data).toBeUndefined();
    expect(body.errors?.[0]?.message).toContain(reason);
  });
});

it('a value for a variable that the document does not declare is ignored', async () => {
  const { request } = createTestBackend({ set: 'empty' });
  const { inbox } = await request(api.HAS_INBOX_EVENTS_QUERY, { firstAttendees: 0 });
  expect(inbox.events.hasEvents).toBe(false);
});
