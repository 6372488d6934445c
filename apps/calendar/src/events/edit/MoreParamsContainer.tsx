/*
 * Decides which actions the menu of an open event offers and connects each to its handler. An item
 * generally depends on several conditions at once, such as a feature flag, the user's access, the
 * attendees or a prop of the parent. The hooks supply the handlers, and `EventMoreParams` draws
 * the menu from the resulting flags.
 */
import { Access, EventSource } from '@quillon/calendar-api';
import type { Placement } from '@quillon/korble/components/Overlay/placement';
import type { RefObject } from 'react';
import { Feature } from '../../common/user/features';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useHasFeatures } from '../../user/useHasFeatures';
import { isTouch } from '../../utils/source';
import { MAX_COPIED_ATTENDEES, useCopyEvent } from '../copy/useCopyEvent';
import { EventMoreParams } from './EventMoreParams';
import { useCallAll } from './useCallAll';
import { useDeleteEventWithPopup } from './useDeleteEventWithPopup';
import { useMarkSpamEventWithPopup } from './useMarkSpamEventWithPopup';
import { useSendAll } from './useSendAll';

export interface MoreParamsContainerProps {
  event: FormEvent;
  isDisabled?: boolean;
  /** Called when the event has been deleted. */
  onDelete?: () => void;
  /**
   * Called only after the report has succeeded. A failed report ends silently without it.
   */
  onMarkSpam?: () => void;
  /** Closes the form before a copy of the event is opened. */
  onClose?: () => void;
  /** The form's root element, which the open menu is rendered into. */
  containerRef?: RefObject<HTMLElement | null>;
  moreParamsMenuPlacement?: Placement;
  /**
   * Leaving this or `isExistCallAll` undefined hides the item, since both are combined with the
   * other conditions by `&&`. `FooterContainer` defaults them to true.
   */
  isExistSendAll?: boolean;
  isExistCallAll?: boolean;
}

/** Determines which actions the menu of an event offers. */
export function MoreParamsContainer({
  event,
  isDisabled,
  onDelete,
  onMarkSpam,
  onClose,
  containerRef,
  moreParamsMenuPlacement,
  isExistSendAll,
  isExistCallAll,
}: MoreParamsContainerProps) {
  // The results are read by position below, so this list and the destructuring must keep the same
  // order.
  const { features } = useHasFeatures([Feature.SHOW_SPAM_BUTTON, Feature.CALL, Feature.SHOW_COPY_BUTTON]);
  const [hasSpamButton, hasCalls, hasCopyButton] = features;
  // The enabled flags of this hook and the next depend on the attendees and on the user's access
  // to the event.
  const { callAllButtonEnabled, onCallAll } = useCallAll(event);
  const { sendAllButtonEnabled, onSendAll } = useSendAll(event);
  const deleteEvent = useDeleteEventWithPopup(event, onDelete);
  const markSpam = useMarkSpamEventWithPopup(event, onMarkSpam);
  const { handleCopyEvent } = useCopyEvent(onClose);
  // Copying is offered outside touch versions, for events that aren't from email. The limit is
  // inclusive: an event with exactly `MAX_COPIED_ATTENDEES` attendees can still be copied.
  const canCopy =
    !isTouch() && event.source !== EventSource.ML && event.attendeesCount <= MAX_COPIED_ATTENDEES;
  return (
    <EventMoreParams
      overlayContainer={containerRef?.current}
      placement={moreParamsMenuPlacement}
      isDisabled={isDisabled}
      withCallAll={hasCalls && isExistCallAll && callAllButtonEnabled}
      withSendAll={isExistSendAll && sendAllButtonEnabled}
      withCopyEvent={hasCopyButton && canCopy}
      withMarkSpam={hasSpamButton && event.access === Access.WRITE}
      withDelete={event.access !== Access.READ}
      onCallAll={onCallAll}
      onSendAll={onSendAll}
      onCopyEvent={handleCopyEvent}
      onMarkSpam={markSpam}
      onDelete={deleteEvent}
    />
  );
}
