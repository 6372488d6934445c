/*
 * Places the source e-mail in the form as a captioned field with one `MessageAttach` tile. A click
 * hands the whole message to `onClick`, which `Letter` uses to record the click and then open the
 * e-mail.
 */
import type { InviteMessageInfo } from '@quillon/calendar-api';
import { Margin, Text } from '@quillon/korble';
import mail from '@tessaly/icons/src/quillonNew/categories/outline/small/mail';
import { FormField } from '../../components/formFields/FormField';
import styles from './Letter.module.css';
import { MessageAttach } from './MessageAttach';

/**
 * `MessageAttach` has no test ids of its own, so the ones for the tile, subject and sender are
 * supplied from here.
 */
const TEST_IDS = { message: 'message', subject: 'message-subject', sender: 'message-sender' };

interface FormMessageProps {
  message: InviteMessageInfo;
  onClick: (message: InviteMessageInfo) => void;
}

/** The e-mail that an event was created from. */
export const FormMessage = ({ message, onClick }: FormMessageProps) => (
  <FormField icon={mail}>
    <div className={styles.letter}>
      <Text text="Создано на основе письма:" />
      <Margin mobile={8} desktop={8} />
      <MessageAttach message={message} onClick={onClick} testIds={TEST_IDS} />
    </div>
  </FormField>
);
