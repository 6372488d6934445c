/*
 * Lists attachments in a single form field, one `FileAttach` tile each. A click passes up the
 * attachment together with the type its tile derived from the name; `Letter` then records the
 * click in analytics before opening the attachment.
 */
import type { InviteMessageAttach } from '@quillon/calendar-api';
import attachIcon from '@tessaly/icons/src/quillon/status/attach';
import { FormField } from '../../components/formFields/FormField';
import type { ATTACH_TYPE } from '../attachTile/attachTypes';
import { FileAttach } from './FileAttach';
import styles from './Letter.module.css';

interface FormAttachesProps {
  /**
   * `path` serves as the React key, so it must be unique within the list. An empty list would
   * still draw the field's icon, which `Letter` prevents by checking the length.
   */
  attaches: readonly InviteMessageAttach[];
  onClick: (attach: InviteMessageAttach, type: ATTACH_TYPE) => void;
}

/** The attachments of the e-mail that an event was created from. */
export const FormAttaches = ({ attaches, onClick }: FormAttachesProps) => (
  <FormField icon={attachIcon}>
    <div className={styles.list}>
      {attaches.map((attach) => (
        <FileAttach key={attach.path} attach={attach} onClick={onClick} />
      ))}
    </div>
  </FormField>
);
