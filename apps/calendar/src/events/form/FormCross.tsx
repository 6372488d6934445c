/*
 * Draws the form's close button, which shows just an icon, so `aria-label` supplies the name that
 * screen readers announce.
 */
import { Icon } from '@quillon/korble';
import close from '@tessaly/icons/actions/outline/small/close';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { buttonTI, testIdProp } from '../../utils/testIds';
import styles from './EventForm.module.css';

/**
 * `type="button"` matters inside an HTML form, where a button without a type submits on click.
 */
export const FormCross = ({ onClose }: { onClose: () => void }) => (
  <button
    type="button"
    className={styles.cross}
    aria-label="Закрыть"
    onClick={onClose}
    {...testIdProp(buttonTI(FORM_TEST_IDS.CLOSE))}
  >
    <Icon icon={close} />
  </button>
);
