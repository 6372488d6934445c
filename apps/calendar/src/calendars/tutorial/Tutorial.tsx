/*
 * Lists public calendars and tracks which ones the user wants to add or drop, without saving
 * anything until the footer asks for it. The saved subscriptions come from the props, the pending
 * changes from a hook, and the state of each row is computed from both. The same component serves
 * the page and the popup, and the caller supplies the footer.
 */
import { Progress, Text } from '@quillon/korble';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { TUTORIAL_TEST_IDS } from '../../helpers/testIds/tutorial';
import { testIdProp } from '../../utils/testIds';
import { CrossButton } from '../popups/CrossButton';
import styles from './Tutorial.module.css';
import { TutorialCalendar } from './TutorialCalendar';
import type { TutorialFooterProps } from './TutorialFooter';
import { useFinishTutorial } from './useFinishTutorial';
import { usePublicCalendarsState } from './usePublicCalendarsState';
import { useSkipTutorial } from './useSkipTutorial';
import type { TutorialCalendars } from './useTutorial';

interface TutorialProps extends TutorialCalendars {
  /** The heading. */
  text: string;
  /** Whether the component is shown in a popup. */
  isPromo?: boolean;
  /**
   * Gets the save and skip handlers along with whether there is something to save. A footer may
   * ignore what it doesn't need, as the one in the popup does.
   */
  renderFooter: (props: TutorialFooterProps) => ReactNode;
  /**
   * The cross is shown only if this is given and isPromo is set.
   */
  onCrossClick?: () => void;
  /** Called when the selection in a popup has been saved. */
  onSaveClick?: () => void;
}

/** Public calendars to choose from. */
export function Tutorial({
  publicCalendars,
  selectedCalendars,
  loading,
  text,
  isPromo,
  renderFooter,
  onCrossClick,
  onSaveClick,
}: TutorialProps) {
  const {
    needSubscriptionCalendars,
    needUnsubscriptionCalendars,
    selectPublicCalendar,
    unselectPublicCalendar,
  } = usePublicCalendarsState(selectedCalendars);
  const finish = useFinishTutorial(isPromo, onSaveClick);
  const skip = useSkipTutorial();
  // A pending removal wins over everything else. With "a" saved, "b" waiting to be added and "a"
  // waiting to be removed, "a" is shown as unselected, "b" as selected, and an unlisted "c" as
  // unselected.
  const isSelected = (uid: string) =>
    (selectedCalendars.includes(uid) || needSubscriptionCalendars.includes(uid)) &&
    !needUnsubscriptionCalendars.includes(uid);

  return (
    <div
      className={clsx(styles.tutorial, isPromo && styles.promo)}
      {...testIdProp(TUTORIAL_TEST_IDS.tutorial)}
    >
      {isPromo && onCrossClick && <CrossButton onClick={onCrossClick} />}
      <Text mode="h2">{text}</Text>
      <div className={styles.calendars}>
        {loading ? (
          <div className={styles.progress}>
            <Progress primary size={32} />
          </div>
        ) : (
          publicCalendars.map((calendar) => (
            <TutorialCalendar
              key={calendar.uid}
              {...calendar}
              isSelect={isSelected(calendar.uid)}
              isPromo={isPromo}
              selectCalendar={selectPublicCalendar}
              unselectCalendar={unselectPublicCalendar}
            />
          ))
        )}
      </div>
      {renderFooter({
        classes: isPromo ? undefined : styles.footer,
        isSaveButton: needSubscriptionCalendars.length + needUnsubscriptionCalendars.length > 0,
        // Passes only the differences from the saved subscriptions, as they stand in the render
        // whose button was clicked.
        onClickSave: () => finish(needSubscriptionCalendars, needUnsubscriptionCalendars),
        onClickHide: skip,
      })}
    </div>
  );
}
