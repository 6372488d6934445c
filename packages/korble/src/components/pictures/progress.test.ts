import { expect, it } from 'vitest';
import progress from './progress';

it('shades the spinner from its tail to its head', () => {
  const [, ...shades] = progress.childs![0]!.childs![1]!.childs!.map(({ attrs }) => attrs);
  expect(shades).toHaveLength(120);
  expect(shades[0]).toEqual({ fill: '#020202', xlinkHref: '#a', transform: 'rotate(-146 32 32)' });
  expect(shades[119]).toEqual({ fill: '#FEFEFE', xlinkHref: '#a', transform: 'rotate(92 32 32)' });
  expect(shades.filter(({ transform }) => !transform)).toEqual([{ fill: '#9D9D9D', xlinkHref: '#a' }]);
});
