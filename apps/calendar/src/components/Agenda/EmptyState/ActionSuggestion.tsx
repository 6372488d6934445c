import { Button, Text } from '@quillon/korble';
import type { IconTree } from '@tessaly/icons/iconTree';
import clsx from 'clsx';
import { capitalize } from 'es-toolkit';
import type { ReactNode } from 'react';
import { buttonRole } from '../../buttonRole';
import styles from './ActionSuggestion.module.css';

interface ActionSuggestionProps {
  /** Can end with an icon. */
  title: ReactNode;
  description?: string;
  buttonText?: string;
  /** Shown before the texts. */
  icon?: IconTree;
  backgroundColor: string;
  /** The URL of a picture. */
  backgroundImage?: string;
  className?: string;
  onClick: () => void;
}

/** A coloured card that is a single button as a whole. The buttons inside it are decorative. */
export const ActionSuggestion = ({
  title,
  description,
  buttonText,
  icon,
  backgroundColor,
  backgroundImage,
  className,
  onClick,
}: ActionSuggestionProps) => (
  <div
    className={clsx(styles.card, className)}
    style={{ backgroundColor, backgroundImage: backgroundImage && `url("${backgroundImage}")` }}
    onClick={onClick}
    {...buttonRole()}
  >
    {icon && (
      <div className={styles.icon} aria-hidden>
        <Button variant="contrast" icon={icon} tabIndex={-1} />
      </div>
    )}
    <div className={styles.texts}>
      <Text mode="h3">{title}</Text>
      {description && (
        <Text mode="small" secondary>
          {capitalize(description)}
        </Text>
      )}
    </div>
    {buttonText && (
      <div className={styles.action} aria-hidden>
        <Button small variant="contrast" tabIndex={-1}>
          {buttonText}
        </Button>
      </div>
    )}
  </div>
);
