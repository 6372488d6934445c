import { Access } from '@quillon/calendar-api';
import type { Placement } from '@quillon/korble/components/Overlay/placement';
import type { RefObject } from 'react';
import { Feature } from '../../common/user/features';
import type { FormEvent } from '../../helpers/events/toFormEvent';
import { useHasFeatures } from '../../user/useHasFeatures';
import { EventMoreParams } from './EventMoreParams';
import { useCallAll } from './useCallAll';
import { useDeleteEventWithPopup } from './useDeleteEventWithPopup';
import { useMarkSpamEventWithPopup } from './useMarkSpamEventWithPopup';
import { useSendAll } from './useSendAll';

export interface MoreParamsContainerProps {
  event: FormEvent;
  isDisabled?: boolean;
  /** Called when the event is gone. */
  onDelete?: () => void;
  onMarkSpam?: () => void;
  /** The form's root element, which holds the open menu. */
  containerRef?: RefObject<HTMLElement | null>;
  moreParamsMenuPlacement?: Placement;
  isExistSendAll?: boolean;
  isExistCallAll?: boolean;
}

/** Chooses what the menu of an event offers. */
export function MoreParamsContainer({
  event,
  isDisabled,
  onDelete,
  onMarkSpam,
  containerRef,
  moreParamsMenuPlacement,
  isExistSendAll,
  isExistCallAll,
}: MoreParamsContainerProps) {
  const { features } = useHasFeatures([Feature.SHOW_SPAM_BUTTON, Feature.CALL]);
  const [hasSpamButton, hasCalls] = features;
  const { callAllButtonEnabled, onCallAll } = useCallAll(event);
  const { sendAllButtonEnabled, onSendAll } = useSendAll(event);
  const deleteEvent = useDeleteEventWithPopup(event, onDelete);
  const markSpam = useMarkSpamEventWithPopup(event, onMarkSpam);
  return (
    <EventMoreParams
      overlayContainer={containerRef?.current}
      placement={moreParamsMenuPlacement}
      isDisabled={isDisabled}
      withCallAll={hasCalls && isExistCallAll && callAllButtonEnabled}
      withSendAll={isExistSendAll && sendAllButtonEnabled}
      withMarkSpam={hasSpamButton && event.access === Access.WRITE}
      withDelete={event.access !== Access.READ}
      onCallAll={onCallAll}
      onSendAll={onSendAll}
      onMarkSpam={markSpam}
      onDelete={deleteEvent}
    />
  );
}
