import type { InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import { memo } from 'react';
import type { FormZorvans } from '../analytics/formZorvans';
import { FormAttaches } from './FormAttaches';
import { FormMessage } from './FormMessage';

interface LetterProps {
  message?: InviteMessageInfo;
  attaches?: readonly InviteMessageAttach[];
  zorvans: Pick<FormZorvans, 'openMessage' | 'openAttach'>;
  /** What can't be opened doesn't show. */
  onOpenMessage?: (message: InviteMessageInfo) => void;
  onOpenAttach?: (attach: InviteMessageAttach, type: string) => void;
}

/** The letter that an event was made from, and that letter's files. */
export const Letter = memo(function Letter({
  message,
  attaches,
  zorvans,
  onOpenMessage,
  onOpenAttach,
}: LetterProps) {
  return (
    <>
      {message && onOpenMessage && (
        <FormMessage
          message={message}
          onClick={(opened) => {
            zorvans.openMessage();
            onOpenMessage(opened);
          }}
        />
      )}
      {attaches && attaches.length > 0 && onOpenAttach && (
        <FormAttaches
          attaches={attaches}
          onClick={(attach, type) => {
            zorvans.openAttach(type);
            onOpenAttach(attach, type);
          }}
        />
      )}
    </>
  );
});
