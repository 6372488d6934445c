/*
 * Checks `stripTypenames` on an event with type names at three depths, inside nested arrays.
 */
import { expect, test } from 'vitest';
import { stripTypenames } from './deepOmit';

test('removes type names at every depth, leaves the source and its dates alone', () => {
  const from = new Date();
  const event = {
    __typename: 'Event',
    from,
    tags: [{ __typename: 'Tag', items: [{ __typename: 'Item', id: 1 }] }],
  };
  const result = stripTypenames(event);

  expect(result).toEqual({ from, tags: [{ items: [{ id: 1 }] }] });
  // A `Date` isn't a plain object, so the result holds the same instance.
  expect(result.from).toBe(from);
  expect(event.tags[0]).toHaveProperty('__typename');
});
