import { Icon } from '@quillon/korble';
import close from '@tessaly/icons/actions/outline/small/close';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { testIdProp } from '../../utils/testIds';
import styles from './CrossButton.module.css';

/** The close button in the corner of a popup. */
export const CrossButton = ({ onClick }: { onClick: () => void }) => (
  <button
    type="button"
    className={styles.cross}
    aria-label="Закрыть"
    onClick={onClick}
    {...testIdProp(`${FORM_TEST_IDS.CLOSE}-button`)}
  >
    <Icon icon={close} />
  </button>
);
