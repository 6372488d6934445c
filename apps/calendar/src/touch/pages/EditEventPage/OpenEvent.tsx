/*
 * Builds the form state from an event, hands it to the state provider and renders the edit form
 * inside. Deleting the event, marking it as spam and saving it all leave the page, while a failed
 * save keeps it open and shows a toast that offers a retry. Handlers for the invitation e-mail are
 * passed on only where the host can open it.
 */
import type { Event } from '@quillon/calendar-api';
import { send } from '@quillon-core/bridge';
import { useState } from 'react';
import { Feature } from '../../../common/user/features';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { messageManager } from '../../../components/toasts/MessageManager';
import { EditEventForm } from '../../../events/edit/EditEventForm';
import { EventFormStateProvider } from '../../../events/state/EventFormStateProvider';
import { AutoFocusField } from '../../../helpers/deepLinks/enums';
import { getFormStateFromEvent } from '../../../helpers/eventForm/formStateBuilders';
import { toFormEvent } from '../../../helpers/events/toFormEvent';
import { editErrorText } from '../../../hooks/events/eventErrorTexts';
import { useCommonServices } from '../../../services/container';
import { useHasFeatures } from '../../../user/useHasFeatures';
import { getPlatform, isAndroid, isIOS } from '../../../utils/source';
import { useLeavePage } from '../useLeavePage';
import { getTouchOpenAttachHandler, getTouchOpenMessageHandler } from './openLetter';

/**
 * Created once for the module, so the form gets the same two functions on every render.
 */
const inviteMessageHandlers = {
  onOpenMessage: getTouchOpenMessageHandler(send),
  onOpenAttach: getTouchOpenAttachHandler(send),
};

/** The form of a loaded event. It is initialized only once, so later responses don't change it. */
export function OpenEvent({ event }: { event: Event }) {
  const { features, featuresLoaded, featuresError } = useHasFeatures([
    Feature.IOS_INVITE_MESSAGE_INFO,
    Feature.NOTIFY_REMINDERS,
  ]);
  // The order must match that of the list passed to `useHasFeatures`.
  const [hasInviteMessageOnIos, hasNotifyReminders] = features;
  const { commonServices } = useCommonServices();
  const leavePage = useLeavePage();
  // The initializer runs on the first render only, with the features and the avatar URL known at
  // that moment. If the features are still loading then, the second argument is true, and it stays
  // so for this form even if the feature turns out to be off.
  const [eventFormState] = useState(() =>
    getFormStateFromEvent(
      event,
      // The next save deletes reminders that are left out here, so keep them until the feature is known to be off.
      hasNotifyReminders || !featuresLoaded || featuresError,
      commonServices?.attendeeAvatarUrl,
    ),
  );
  const platform = getPlatform();
  // Android needs no feature for this, but iOS does. On other platforms the form gets no handlers
  // at all.
  const canOpenInviteMessage = isAndroid(platform) || (isIOS(platform) && hasInviteMessageOnIos);

  return (
    <EventFormStateProvider
      initialState={{ eventFormState, autoFocusField: AutoFocusField.title }}
      config={{ moreParamsMenuPlacement: 'topRight' }}
    >
      <FullHeightContainer>
        <EditEventForm
          event={toFormEvent(event)}
          isExistCross={false}
          isExistSendAll={false}
          isExistFreeBusyButton={false}
          onDelete={leavePage}
          onMarkSpam={leavePage}
          onUpdateSuccess={leavePage}
          onUpdateError={(error, retry) =>
            messageManager.show({ error: editErrorText.message(error), onClick: retry })
          }
          {...(canOpenInviteMessage && inviteMessageHandlers)}
        />
      </FullHeightContainer>
    </EventFormStateProvider>
  );
}
