import { Message, type MessageProps } from './Message';
import { MessageButton } from './MessageButton';
import { MessageText } from './MessageText';

export interface MessageErrorProps extends Omit<MessageProps, 'children'> {
  error: string;
  /** Whether there is a button that tries again. */
  withButton?: boolean;
  onClick?: () => void;
}

/** Tells what has failed, and offers to try again. */
export function MessageError({ error, withButton = true, onClick, onHide, ...props }: MessageErrorProps) {
  const retry = () => {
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
