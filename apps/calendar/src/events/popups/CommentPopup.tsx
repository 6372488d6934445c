import { Icon, Panel, Text } from '@quillon/korble';
import draft from '@tessaly/icons/categories/outline/small/draft';
import { type ReactNode, useRef, useState } from 'react';
import { Button } from '../../components/Button/Button';
import { Input } from '../../components/controls/Input';
import styles from './CommentPopup.module.css';
import { POPUP_TEST_IDS } from './popupTestIds';

const MAX_LENGTH = 1000;

export interface CommentPopupProps {
  /** The title. */
  commentTypeText: string;
  commentPlaceholder?: string;
  commentAcceptButtonText: string;
  /** Shown above the comment. */
  children?: ReactNode;
  hideComment?: boolean;
  onCloseClick: () => void;
  handleSubmit: (comment: string) => unknown;
}

/** Asks the user to confirm a request, with an optional comment for the other attendees. */
export function CommentPopup(props: CommentPopupProps) {
  const [comment, setComment] = useState('');
  const isPending = useRef(false);

  // On a slow network a second tap would send everything twice.
  const confirm = async () => {
    if (isPending.current) return;
    isPending.current = true;
    try {
      await props.handleSubmit(comment.slice(0, MAX_LENGTH));
    } catch {
      // The error is reported where the request is sent. The user can confirm the popup again.
    } finally {
      isPending.current = false;
    }
  };

  return (
    <Panel
      size="small"
      closable
      mobileCross
      onClose={props.onCloseClick}
      testId={POPUP_TEST_IDS.container}
      header={<Text mode="h2">{props.commentTypeText}</Text>}
      controls={
        <Button
          primary
          text={props.commentAcceptButtonText}
          onClick={confirm}
          testId={POPUP_TEST_IDS.confirm}
        />
      }
    >
      {props.children}
      {!props.hideComment && (
        <div className={styles.comment}>
          <span className={styles.icon}>
            <Icon icon={draft} />
          </span>
          <Input
            autoFocus
            value={comment}
            placeholder={props.commentPlaceholder}
            onChange={setComment}
            testId={POPUP_TEST_IDS.comment}
          />
        </div>
      )}
    </Panel>
  );
}
