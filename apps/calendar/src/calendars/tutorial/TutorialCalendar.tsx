/*
 * Draws a public calendar as a toggle button that takes on the calendar's colors while it is
 * selected. The button doesn't store its state: a click is logged and passed to the parent, which
 * sends back the new selection.
 */
import type { PublicCalendar, UID } from '@quillon/calendar-api';
import clsx from 'clsx';
import { useContext } from 'react';
import { getEventBG, getEventTextColor } from '../../helpers/eventColors';
import { TUTORIAL_TEST_IDS } from '../../helpers/testIds/tutorial';
import { useVantrel } from '../../hooks/useVantrel';
import { ThemeManagerContext } from '../../theme/ThemeManagerContext';
import { testIdProp } from '../../utils/testIds';
import { publicCalendarIcon } from './publicCalendarIcon';
import styles from './TutorialCalendar.module.css';
import { useImageDownload } from './useImageDownload';

interface TutorialCalendarProps extends PublicCalendar {
  /**
   * Decides both the look of the button and which of the two callbacks the next click calls.
   */
  isSelect: boolean;
  isPromo?: boolean;
  selectCalendar: (uid: UID) => void;
  unselectCalendar: (uid: UID) => void;
}

/** A public calendar that the user selects or deselects with a tap. */
export function TutorialCalendar({
  uid,
  title,
  color,
  image,
  isSelect,
  isPromo,
  selectCalendar,
  unselectCalendar,
}: TutorialCalendarProps) {
  const logger = useVantrel();
  const { appearance } = useContext(ThemeManagerContext);
  // While there is no icon to show, the button consists of the title alone.
  const icon = useImageDownload(publicCalendarIcon(image));
  const toggle = () => {
    // Uses the state before the click, so the name tells what the click does: deselecting "x" in
    // the popup logs "p_uns_x", and selecting it on the page logs "s_x".
    logger.send(`${isPromo ? 'p_' : ''}${isSelect ? 'uns' : 's'}_${uid}`);
    if (isSelect) unselectCalendar(uid);
    else selectCalendar(uid);
  };
  // Depends on the current appearance as well as on the calendar's color, and is applied only
  // while the calendar is selected. Otherwise the stylesheet alone sets the colors.
  const selectedColors = {
    background: getEventBG({ calendarColor: color, appearance, isPassed: true }),
    color: getEventTextColor(color, appearance),
  };

  return (
    <button
      type="button"
      aria-pressed={isSelect}
      className={clsx(styles.calendar, isSelect && styles.selected, 'orvelui--font_text')}
      style={isSelect ? selectedColors : undefined}
      onClick={toggle}
      data-test-value={isSelect}
      {...testIdProp(TUTORIAL_TEST_IDS.calendar(uid))}
    >
      {icon && (
        // biome-ignore lint/security/noDangerouslySetInnerHtml: the markup is sanitized
        <span className={styles.icon} aria-hidden dangerouslySetInnerHTML={{ __html: icon }} />
      )}
      {title}
    </button>
  );
}
