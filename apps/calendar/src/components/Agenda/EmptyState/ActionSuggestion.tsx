import { Button, Text } from '@quillon/korble';
import { capitalize } from 'es-toolkit';
import styles from './ActionSuggestion.module.css';

interface ActionSuggestionProps {
  title: string;
  description: string;
  buttonText: string;
  backgroundColor: string;
  /** The address of a picture. */
  backgroundImage?: string;
  onClick: () => void;
}

/** A coloured card. A tap anywhere on it counts; the button only says what it does. */
export const ActionSuggestion = ({
  title,
  description,
  buttonText,
  backgroundColor,
  backgroundImage,
  onClick,
}: ActionSuggestionProps) => (
  <div
    className={styles.card}
    style={{ backgroundColor, backgroundImage: backgroundImage && `url("${backgroundImage}")` }}
    onClick={onClick}
  >
    <div className={styles.texts}>
      <Text mode="h3">{title}</Text>
      <Text mode="small" secondary>
        {capitalize(description)}
      </Text>
    </div>
    <div className={styles.action}>
      <Button small variant="contrast">
        {buttonText}
      </Button>
    </div>
  </div>
);
