/*
 * Defines the first tile of the suggestions strip, a card with fixed texts and a background chosen
 * by theme. Its props type is shared with the tile at the other end.
 */
import createEvent from '@tessaly/icons/actions/outline/small/create_event';
import { Appearance } from '../../../utils/appearance';
import { ActionSuggestion } from '../EmptyState/ActionSuggestion';
import styles from './CreateEventSuggestions.module.css';

export interface TileProps {
  theme: Appearance;
  onClick: () => void;
}

/**
 * The light colour ends in the alpha byte 33, which is 51 of 255, or 20% opacity.
 */
const COLORS = {
  [Appearance.LIGHT]: '#9EDBFF33',
  [Appearance.DARK]: 'var(--orvelui--color_background_tertiary)',
};

/** Opens the creation form with nothing filled in. */
export const CreateEventTile = ({ theme, onClick }: TileProps) => (
  <ActionSuggestion
    className={styles.tile}
    title="Создать"
    description="Новое событие"
    icon={createEvent}
    backgroundColor={COLORS[theme]}
    onClick={onClick}
  />
);
