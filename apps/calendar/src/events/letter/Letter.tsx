import type { InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import { memo } from 'react';
import type { FormZorvans } from '../analytics/formZorvans';
import { FormAttaches } from './FormAttaches';
import { FormMessage } from './FormMessage';

interface LetterProps {
  message?: InviteMessageInfo;
  attaches?: readonly InviteMessageAttach[];
  zorvans: Pick<FormZorvans, 'openMessage' | 'openAttach'>;
  /** If absent, the e-mail isn't shown. The same goes for `onOpenAttach` and the attachments. */
  onOpenMessage?: (message: InviteMessageInfo) => void;
  onOpenAttach?: (attach: InviteMessageAttach, type: string) => void;
}

/** The e-mail that an event was created from, and its attachments. */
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
