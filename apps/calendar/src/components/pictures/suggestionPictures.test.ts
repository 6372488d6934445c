/*
 * Checks that each picture name leads to a file.
 */
import { expect, it } from 'vitest';
import { createEventActions } from '../../helpers/suggestions/createEventActions';
import { getSuggestionPicture } from './suggestionPictures';

it('has a picture of its own for each card and appearance', () => {
  const names = createEventActions.flatMap(({ backgroundImage }) => Object.values(backgroundImage));
  const files = names.map(getSuggestionPicture);
  // A name without a file gives undefined, and a shared file makes the set smaller.
  expect(files).not.toContain(undefined);
  expect(new Set(files).size).toBe(18);
});
