/*
 * Renders the cross that closes a toast. The icon has no text, so the label gives screen readers a
 * name for the button.
 */
import { Icon } from '@quillon/korble';
import close from '@tessaly/icons/actions/outline/small/close';
import { testIdProp } from '../../utils/testIds';
import styles from './Message.module.css';
import { messageTestIds } from './messageTestIds';

export const MessageCross = ({ onClick }: { onClick: () => void }) => (
  <button
    type="button"
    className={styles.cross}
    aria-label="Закрыть"
    onClick={onClick}
    {...testIdProp(messageTestIds.cross)}
  >
    <Icon icon={close} />
  </button>
);
