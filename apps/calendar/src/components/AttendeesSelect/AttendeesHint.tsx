import { pluralize } from '../../utils/pluralize';
import { testIdProp } from '../../utils/testIds';
import styles from './AttendeesHint.module.css';

interface AttendeesHintProps {
  /** How many attendees aren't shown. */
  hiddenCount: number;
  allowAdd: boolean;
  onClick: () => void;
  countTestId?: string;
  inviteTestId?: string;
}

/** The line below the chips: the number of hidden attendees, or else a prompt to add attendees. */
export function AttendeesHint({
  hiddenCount,
  allowAdd,
  onClick,
  countTestId,
  inviteTestId,
}: AttendeesHintProps) {
  const isCount = hiddenCount > 0;
  if (!isCount && !allowAdd) return null;
  return (
    <button
      type="button"
      tabIndex={-1}
      className={styles.hint}
      onClick={onClick}
      {...testIdProp(isCount ? countTestId : inviteTestId)}
    >
      {isCount
        ? `И ещё ${hiddenCount} ${pluralize(hiddenCount, 'участник', 'участника', 'участников')}`
        : '+ Добавить участников'}
    </button>
  );
}
