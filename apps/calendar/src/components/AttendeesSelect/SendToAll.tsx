import { Link } from '@quillon/korble';
import styles from './SendToAll.module.css';

interface SendToAllProps {
  url: string;
  onClick?: () => void;
}

/** Begins a letter to everybody who takes part. */
export const SendToAll = ({ url, onClick }: SendToAllProps) => (
  <div
    className={styles.link}
    onClick={(event) => {
      // The picker stays closed.
      event.stopPropagation();
      onClick?.();
    }}
  >
    <Link href={url} target="_blank" rel="noopener noreferrer" testId="send-to-all-button">
      Написать всем
    </Link>
  </div>
);
