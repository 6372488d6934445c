/*
 * Combines the toast, its text and an optional retry button; the remaining props go straight to
 * the toast.
 */
import { Message, type MessageProps } from './Message';
import { MessageButton } from './MessageButton';
import { MessageText } from './MessageText';

export interface MessageErrorProps extends Omit<MessageProps, 'children'> {
  error: string;
  /** Shows a retry button. */
  withButton?: boolean;
  onClick?: () => void;
}

/** An error toast with a retry button. */
export function MessageError({ error, withButton = true, onClick, onHide, ...props }: MessageErrorProps) {
  const retry = () => {
    // Runs before `onHide`, so that the manager can tell whether the retry has already shown a
    // newer toast.
    onClick?.();
    onHide?.();
  };
  return (
    <Message onHide={onHide} {...props}>
      <MessageText text={error} />
      {withButton && <MessageButton onClick={retry}>Повторить</MessageButton>}
    </Message>
  );
}
