import clsx from 'clsx';
import type { ReactNode } from 'react';
import { testIdProp } from '../../utils/testIds';
import styles from './AgendaBlockHeader.module.css';

export interface AgendaBlockHeaderProps {
  /** The title. */
  children: ReactNode;
  /** If absent, there is no button. */
  buttonText?: string;
  buttonTestId?: string;
  onButtonClick?: () => void;
  isTouch?: boolean;
}

/** The title of an `AgendaBlock`, with an optional button that opens a related page. */
export const AgendaBlockHeader = ({
  children,
  buttonText,
  buttonTestId,
  onButtonClick,
  isTouch,
}: AgendaBlockHeaderProps) => (
  <div
    className={clsx(
      styles.header,
      isTouch ? styles.touch : styles.web,
      isTouch ? 'orvelui--calendar_font_text_event--regular' : 'orvelui--font_title3--regular',
    )}
  >
    {children}
    {buttonText && (
      <button type="button" className={styles.button} onClick={onButtonClick} {...testIdProp(buttonTestId)}>
        {buttonText}
      </button>
    )}
  </div>
);
