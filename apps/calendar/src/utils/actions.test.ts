/*
 * Checks that action creators and the guard built from them agree on the type string, using one
 * creator with a payload and one without.
 */
import { expect, test } from 'vitest';
import { createAction, isActionOf } from './actions';

const clear = createAction('@form/CLEAR');
const move = createAction('@form/MOVE', (x: number, y: number) => ({ x, y }));

test('a creator makes actions of its type, with a payload only when it has a payload creator', () => {
  expect(move(1, 2)).toEqual({ type: '@form/MOVE', payload: { x: 1, y: 2 } });
  // `toStrictEqual` also rejects a `payload` key set to undefined, which `toEqual` would let
  // through.
  expect(clear()).toStrictEqual({ type: '@form/CLEAR' });
});

test('isActionOf passes the actions of any of its creators', () => {
  const isOurs = isActionOf(clear, move);
  expect([clear(), move(1, 2), { type: '@form/OTHER' }].map(isOurs)).toEqual([true, true, false]);
});
