/*
 * Renders a URL as a link, or as plain text when disabled, next to a copy button and an optional
 * delete button. Copying puts `url` on the clipboard even if the link opens a different `address`,
 * and success briefly shows a tooltip. The only state is whether that tooltip is visible; the
 * parent learns of clicks through the callbacks.
 */
import { Icon, Link, Text, Tooltip } from '@quillon/korble';
import close from '@tessaly/icons/actions/outline/small/close';
import copy from '@tessaly/icons/actions/outline/small/copy';
import clsx from 'clsx';
import { copyTextToClipboard } from 'orvelutil/clipboard';
import { useState } from 'react';
import { testIdProp } from '../../utils/testIds';
import { toWebAddress } from '../../utils/toWebAddress';
import { secondaryIcon } from '../CalendarsList/secondaryIcon';
import styles from './LinkPreview.module.css';

/** How long the tooltip is shown after copying, in ms. */
const COPIED_TOOLTIP_DURATION = 500;

/**
 * Created at module level, so that re-renders reuse the same icons.
 */
const copyIcon = secondaryIcon(copy);
const closeIcon = secondaryIcon(close);

interface LinkPreviewProps {
  /**
   * Both the visible text and what is copied. Without `address`, the link's target is derived from
   * it.
   */
  url: string;
  /** The link's target, if it is only a part of `url`. */
  address?: string;
  /** Shows the URL as text, which can be copied but not opened. */
  disabled?: boolean;
  deletable?: boolean;
  onLinkClick?: () => void;
  /**
   * Called on each click before copying is tried, so also when copying then fails.
   */
  onCopyClick?: () => void;
  onCopySuccess?: () => void;
  /**
   * The component removes nothing itself; the parent has to stop rendering the link.
   */
  onDeleteClick?: () => void;
  className?: string;
  linkClassName?: string;
  testId?: string;
}

/** A link on one line, with buttons that copy and remove it. */
export function LinkPreview({
  url,
  address = toWebAddress(url),
  disabled,
  deletable,
  onLinkClick,
  onCopyClick,
  onCopySuccess,
  onDeleteClick,
  className,
  linkClassName,
  testId,
}: LinkPreviewProps) {
  const [isCopied, setIsCopied] = useState(false);

  const handleCopy = async () => {
    onCopyClick?.();
    try {
      await copyTextToClipboard(url);
    } catch {
      // A failed copy ends here, so neither the tooltip nor `onCopySuccess` reports a success.
      return;
    }
    setIsCopied(true);
    onCopySuccess?.();
    setTimeout(() => setIsCopied(false), COPIED_TOOLTIP_DURATION);
  };

  return (
    <div className={clsx(styles.row, className)} {...testIdProp(testId)}>
      <div className={clsx(styles.link, linkClassName)}>
        {disabled ? (
          <Text mode="control" text={url} />
        ) : (
          <Link href={address} target="_blank" rel="noopener noreferrer" onClick={onLinkClick}>
            {url}
          </Link>
        )}
      </div>
      <div className={styles.buttons}>
        <Tooltip
          inline
          visible={isCopied}
          placement="left"
          overlayContainer={document.body}
          overlay={<Text mode="small" text="Ссылка скопирована" />}
        >
          <button
            type="button"
            className={styles.button}
            aria-label="Скопировать ссылку"
            onClick={handleCopy}
          >
            <Icon icon={copyIcon} sizeX={4} />
          </button>
        </Tooltip>
        {deletable && (
          <button type="button" className={styles.button} aria-label="Удалить ссылку" onClick={onDeleteClick}>
            <Icon icon={closeIcon} sizeX={4} />
          </button>
        )}
      </div>
    </div>
  );
}
