/*
 * Defines the last tile of the suggestions strip, a card whose title ends with an arrow. It has no
 * description or leading icon, so the card shows the title alone.
 */
import { fillIcon, Icon } from '@quillon/korble';
import arrow from '@tessaly/icons/navigation/outline/small/arrow_right';
import { Appearance } from '../../../utils/appearance';
import { ActionSuggestion } from '../EmptyState/ActionSuggestion';
import styles from './CreateEventSuggestions.module.css';
import type { TileProps } from './CreateEventTile';

/**
 * Built once at module level. `currentColor` makes the arrow follow the colour of the title around
 * it.
 */
const icon = fillIcon(arrow, { fill: 'currentColor' });

const COLORS = {
  [Appearance.LIGHT]: '#F3F3F5',
  [Appearance.DARK]: 'var(--orvelui--color_background_tertiary)',
};

/** Opens the page with all templates. */
export const MoreTemplatesTile = ({ theme, onClick }: TileProps) => (
  <ActionSuggestion
    className={styles.tile}
    title={
      <>
        Еще
        <Icon icon={icon} sizeX={5} />
      </>
    }
    backgroundColor={COLORS[theme]}
    onClick={onClick}
  />
);
