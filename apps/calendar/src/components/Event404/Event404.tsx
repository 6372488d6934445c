import { Icon } from '@quillon/korble';
import clsx from 'clsx';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { RoundButton } from '../Button/RoundButton';
import eventNotFound from '../pictures/eventNotFound';
import styles from './Event404.module.css';

/** Shown instead of an event that can't be opened, with a button to go back. */
export const Event404 = ({ onReturnClick }: { onReturnClick: () => void }) => (
  <div className={styles.page}>
    <div role="img" aria-label="404 - Page not found">
      <Icon icon={eventNotFound} />
    </div>
    <p className={clsx(styles.text, 'orvelui--font_text')}>
      Запрошенное событие не существует, было удалено, или у Вас нет к нему доступа
    </p>
    <RoundButton primary onClick={onReturnClick} testId={FORM_TEST_IDS.RETURN_404_BUTTON}>
      Вернуться
    </RoundButton>
  </div>
);
