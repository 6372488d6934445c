import clsx from 'clsx';
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { isTouch } from '../../utils/source';
import { testIdProp } from '../../utils/testIds';
import styles from './Message.module.css';
import { MessageCross } from './MessageCross';
import { messageTestIds } from './messageTestIds';

/** The space above and below the toast, in px. */
const MARGIN = 8;

export interface MessageProps {
  children: ReactNode;
  /** Called when the message hides automatically or the user closes it. */
  onHide?: () => void;
  closable?: boolean;
  autoHide?: boolean;
  /** In ms. */
  autoHideDuration?: number;
}

/** A toast near the bottom of the screen. Hides automatically unless `autoHide` is false. */
export function Message({
  children,
  onHide,
  closable = true,
  autoHide = true,
  autoHideDuration = 6000,
}: MessageProps) {
  const [isOpen, setIsOpen] = useState(true);
  const box = useRef<HTMLDivElement>(null);
  const close = () => {
    setIsOpen(false);
    onHide?.();
  };

  useEffect(() => {
    if (!autoHide) return;
    const timer = setTimeout(close, autoHideDuration);
    return () => clearTimeout(timer);
  }, []);

  // Forms use this height as padding, so that the toast doesn't cover their buttons.
  useLayoutEffect(() => {
    if (!isOpen) return;
    const { style } = document.documentElement;
    style.setProperty('--toast-room', `${box.current!.offsetHeight + 2 * MARGIN}px`);
    return () => {
      style.removeProperty('--toast-room');
    };
  }, [isOpen]);

  return (
    <div
      ref={box}
      role="alert"
      className={clsx(
        styles.message,
        isOpen && styles.open,
        isTouch() ? styles.centerBottom : styles.leftBottom,
      )}
      {...testIdProp(messageTestIds.container)}
    >
      <div className={styles.content}>{children}</div>
      {closable && <MessageCross onClick={close} />}
    </div>
  );
}
