import type { CreateEventAction } from '../../helpers/suggestions/createEventActions';

type PictureName = CreateEventAction['backgroundImage']['light'];

const files = import.meta.glob<string>('./suggestions/*.svg', {
  eager: true,
  query: '?no-inline',
  import: 'default',
});

/** The URL of a card's picture. Pictures aren't inlined, so that each one loads only when a card shows it. */
export const getSuggestionPicture = (name: PictureName) => files[`./suggestions/${name}.svg`];
