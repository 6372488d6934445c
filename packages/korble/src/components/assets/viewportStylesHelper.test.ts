/*
 * Checks how `createViewportStyles` builds "auto" from the rules of one viewport.
 */
import { expect, it } from 'vitest';
import { theme } from '../theme';
import { createViewportStyles } from './viewportStylesHelper';

it('puts the rules of a viewport, nested ones too, inside its media query for class "auto"', () => {
  // `fallbacks` is an object but no selector, so it stays beside `padding`; "&$round" must enclose
  // the query instead.
  const touch = { padding: 4, fallbacks: { padding: 2 }, '&$round': { margin: 1 } };
  const media = '@media (max-width: 767px)';
  expect(createViewportStyles({ touch }, theme)).toEqual({
    touch,
    auto: { [media]: { padding: 4, fallbacks: { padding: 2 } }, '&$round': { [media]: { margin: 1 } } },
  });
});
