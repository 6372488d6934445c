import { Link } from '@quillon/korble';
import styles from './SendToAll.module.css';

interface SendToAllProps {
  url: string;
  onClick?: () => void;
}

/** A link for writing an e-mail to all attendees. */
export const SendToAll = ({ url, onClick }: SendToAllProps) => (
  <div
    className={styles.link}
    onClick={(event) => {
      // Keeps the picker closed.
      event.stopPropagation();
      onClick?.();
    }}
  >
    <Link href={url} target="_blank" rel="noopener noreferrer" testId="send-to-all-button">
      Написать всем
    </Link>
  </div>
);
