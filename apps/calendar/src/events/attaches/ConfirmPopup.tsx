/*
 * Renders a small panel with two answers and keeps no state: each outcome, including closing the
 * panel, is left to the caller's callbacks.
 */
import { Button, Panel } from '@quillon/korble';
import styles from './ConfirmPopup.module.css';

interface ConfirmPopupProps {
  /**
   * Called when the panel is closed without an answer, which is distinct from choosing not to
   * save.
   */
  onClose: () => void;
  onCancel: () => void;
  onSave: () => void;
}

/** Asks whether changes are to be saved. */
export const ConfirmPopup = ({ onClose, onCancel, onSave }: ConfirmPopupProps) => (
  <Panel
    size="small"
    exact-size
    borderColor="transparent"
    closable
    mobileCross
    onClose={onClose}
    testId="confirm-popup"
    header="Сохранить изменения?"
    controls={
      <div className={styles.footer}>
        <Button primary text="Сохранить" testId="submit" onClick={onSave} />
        <Button text="Не сохранять" testId="cancel" onClick={onCancel} />
      </div>
    }
  />
);
