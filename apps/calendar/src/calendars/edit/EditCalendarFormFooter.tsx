/*
 * Shows the save button of the edit form and, if the calendar may be deleted, a delete button.
 * Each shows its own progress, but either operation disables both, so a calendar cannot be saved
 * and deleted at once from here.
 */
import { Button } from '@quillon/korble';
import deleteIcon from '@tessaly/icons/actions/outline/small/delete';
import { isTouch } from '../../utils/source';
import { Footer } from '../form/Footer';
import styles from './EditCalendarFormFooter.module.css';

interface EditCalendarFormFooterProps {
  onCalendarUpdate: () => void;
  onCalendarDelete: () => void;
  updateLoading: boolean;
  deleteLoading: boolean;
  valid: boolean;
  allowDelete: boolean;
  updateTestId?: string;
  deleteTestId?: string;
}

export function EditCalendarFormFooter({
  onCalendarUpdate,
  onCalendarDelete,
  updateLoading,
  deleteLoading,
  valid,
  allowDelete,
  updateTestId,
  deleteTestId,
}: EditCalendarFormFooterProps) {
  const isLoading = updateLoading || deleteLoading;
  // Shared by the two variants below, so that they differ only in looks: an icon on touch devices,
  // a text elsewhere.
  const deleteProps = {
    progress: deleteLoading,
    disabled: isLoading,
    onClick: onCalendarDelete,
    testId: deleteTestId,
  };
  // The icon is removed during a deletion, when the button shows progress. Too long a text blocks
  // saving, but not deleting.
  return (
    <Footer touchMode={isTouch()}>
      <Button
        primary
        text={isTouch() ? 'Сохранить' : 'Сохранить настройки'}
        progressText={updateLoading}
        disabled={isLoading || !valid}
        onClick={onCalendarUpdate}
        testId={updateTestId}
      />
      {allowDelete &&
        (isTouch() ? (
          <div className={styles.delete}>
            <Button {...deleteProps} title="Удалить" icon={deleteLoading ? null : deleteIcon} />
          </div>
        ) : (
          <Button {...deleteProps} text="Удалить" />
        ))}
    </Footer>
  );
}
