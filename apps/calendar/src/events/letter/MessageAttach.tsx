/*
 * Shows an e-mail as a clickable tile, with the subject on the first line and the sender in a
 * secondary style below. It needs just those two fields of the message, yet returns the complete
 * object to `onClick`, so callers can use their own message type.
 */
import { fillIcon, Text } from '@quillon/korble';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';
import mail from '@tessaly/icons/src/quillonNew/categories/outline/small/mail';
import { Attach } from '../attachTile/Attach';
import tileStyles from '../attachTile/Attach.module.css';
import styles from './Letter.module.css';

/**
 * Built once when the module loads, so the tiles share one icon object across renders.
 */
const icon = fillIcon(mail, { fill: calendar.colorIconAccent.normal });

interface MessageAttachProps<Message extends { from: string; subject: string }> {
  message: Message;
  /**
   * Without a handler the tile looks the same and a click does nothing.
   */
  onClick?: (message: Message) => void;
  testIds?: { message?: string; subject?: string; sender?: string };
}

/** The tile of an e-mail. */
export const MessageAttach = <Message extends { from: string; subject: string }>({
  message,
  onClick,
  testIds = {},
}: MessageAttachProps<Message>) => (
  <Attach icon={icon} testId={testIds.message} onClick={() => onClick?.(message)}>
    <span className={tileStyles.line}>
      <span className={styles.medium}>
        <Text mode="small" text={message.subject} testId={testIds.subject} />
      </span>
    </span>
    <span className={tileStyles.line}>
      <Text mode="small" secondary text={message.from} testId={testIds.sender} />
    </span>
  </Attach>
);
