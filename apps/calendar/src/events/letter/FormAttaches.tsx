import type { InviteMessageAttach } from '@quillon/calendar-api';
import attachIcon from '@tessaly/icons/src/quillon/status/attach';
import { FormField } from '../../components/formFields/FormField';
import styles from './Attach.module.css';
import type { ATTACH_TYPE } from './attachTypes';
import { FileAttach } from './FileAttach';

interface FormAttachesProps {
  attaches: readonly InviteMessageAttach[];
  onClick: (attach: InviteMessageAttach, type: ATTACH_TYPE) => void;
}

/** The files of the letter that an event was made from. */
export const FormAttaches = ({ attaches, onClick }: FormAttachesProps) => (
  <FormField icon={attachIcon}>
    <div className={styles.list}>
      {attaches.map((attach) => (
        <FileAttach key={attach.path} attach={attach} onClick={onClick} />
      ))}
    </div>
  </FormField>
);
