import clsx from 'clsx';
import { AddFileButton } from './AddFileButton';
import styles from './Attaches.module.css';
import { getErrorText } from './attachErrors';
import type { CloudAttachEntry } from './CloudAttachEntry';
import { CloudFileAttach } from './CloudFileAttach';
import { FormFieldError } from './FormFieldError';
import { UnavailabilityAlert } from './UnavailabilityAlert';

interface FilesSelectProps {
  attaches: readonly CloudAttachEntry[];
  onAttachClick: (attach: CloudAttachEntry) => void;
  onAdd: (files: File[]) => void;
  onRemove: (attach: CloudAttachEntry) => void;
  /** Whether the user may add files and remove them. */
  isEditable: boolean;
  /** Whether to warn that external attendees can't open the files. */
  withAlert: boolean;
  overlayContainer?: Element | null;
}

/** The list of an event's files with their error message and a button to add more. */
export function FilesSelect({
  attaches,
  onAttachClick,
  onAdd,
  onRemove,
  isEditable,
  withAlert,
  overlayContainer,
}: FilesSelectProps) {
  const errorText = getErrorText(attaches);
  const isEmpty = attaches.length === 0;
  return (
    <div className={styles.files}>
      {!isEmpty && (
        <div className={styles.list}>
          {attaches.map((attach) => (
            <CloudFileAttach
              key={attach.id}
              attach={attach}
              isRemovable={isEditable}
              onClick={onAttachClick}
              onRemoveClick={onRemove}
              overlayContainer={overlayContainer}
            />
          ))}
        </div>
      )}
      {errorText && <FormFieldError>{errorText}</FormFieldError>}
      {withAlert && <UnavailabilityAlert />}
      {isEditable && (
        <AddFileButton isMultiple onAdd={onAdd} className={clsx(styles.add, isEmpty && styles.first)}>
          {isEmpty ? 'Прикрепите файлы' : '+ Добавить'}
        </AddFileButton>
      )}
    </div>
  );
}
