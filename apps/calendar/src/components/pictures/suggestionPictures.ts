import type { CreateEventAction } from '../../helpers/suggestions/createEventActions';

type PictureName = CreateEventAction['backgroundImage']['light'];

const files = import.meta.glob<string>('./suggestions/*.svg', {
  eager: true,
  query: '?no-inline',
  import: 'default',
});

/** The address of a card's picture. Pictures stay files of their own, which load when a card shows them. */
export const getSuggestionPicture = (name: PictureName) => files[`./suggestions/${name}.svg`];
