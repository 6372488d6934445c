/*
 * Draws the save and cancel buttons for the popup with public calendars. Both are always shown,
 * and the caller does the saving and closing.
 */
import { Button } from '@quillon/korble';
import { CALENDAR_SUBSCRIPTION_TEST_IDS } from '../../helpers/testIds/tutorial';
import styles from './CalendarPromoFooter.module.css';

interface CalendarPromoFooterProps {
  onClickSave: () => void;
  onClickSkip: () => void;
}

export const CalendarPromoFooter = ({ onClickSave, onClickSkip }: CalendarPromoFooterProps) => (
  <div className={styles.footer}>
    <Button primary text="Сохранить" onClick={onClickSave} testId={CALENDAR_SUBSCRIPTION_TEST_IDS.finish} />
    <Button text="Отменить" onClick={onClickSkip} testId={CALENDAR_SUBSCRIPTION_TEST_IDS.skip} />
  </div>
);
