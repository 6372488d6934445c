/*
 * Connects the list of attached files with the cloud licence check and the licence popup. A pick
 * is listed at once by `useAttachEntries`, but its upload starts only after the licence check
 * succeeds or the user accepts the agreement. Picks made while the popup is open wait in a shared
 * ref, and one answer settles them all: they are either uploaded or dropped from the list. Closing
 * the form discards the waiting picks and hides the popup.
 */
import { Access } from '@quillon/calendar-api';
import attachIcon from '@tessaly/icons/src/quillon/status/attach';
import { memo, type RefObject, useCallback, useEffect, useRef } from 'react';
import { Feature } from '../../common/user/features';
import { FormField } from '../../components/formFields/FormField';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { useVantrel } from '../../hooks/useVantrel';
import { settings } from '../../settings';
import { useHasFeatures } from '../../user/useHasFeatures';
import { useIsShown } from '../../utils/useIsShown';
import type { CloudAttachEntry } from './CloudAttachEntry';
import { getFileExtension } from './cloudFileNames';
import { FilesSelect } from './FilesSelect';
import { type AttachesState, type PickedFiles, useAttachEntries } from './useAttachEntries';
import { useCloudLicense } from './useCloudLicense';

export interface AttachesProps extends AttachesState {
  access: Access;
  /** Absent for a new event. */
  eventUri?: string;
  /** The form's root element. */
  containerRef?: RefObject<HTMLElement | null>;
}

/** The event's file attachments, which are stored in the user's file cloud. */
export const Attaches = memo(function Attaches({ access, eventUri, containerRef, ...state }: AttachesProps) {
  const logger = useVantrel();
  const { showPopup, hidePopup } = usePopup();
  const { entries, add, remove } = useAttachEntries(state);
  const { checkLicense, acceptLicense } = useCloudLicense();
  const [hasAlert] = useHasFeatures([Feature.ATTACHES_FILES_ALERT]).features;
  const isShown = useIsShown();
  const isEditable = access === Access.FULL;
  /** Picked files that aren't uploaded until the user accepts the licence agreement in the open popup. */
  const pendingPicks = useRef<PickedFiles[]>([]);

  useEffect(() => {
    if (isEditable) checkLicense();
    return () => {
      // The popup belongs to this form only while picks are waiting, so another popup isn't hidden
      // by mistake.
      if (pendingPicks.current.length > 0) hidePopup();
      pendingPicks.current = [];
    };
  }, []);

  const finishPendingPicks = (action: 'upload' | 'drop') => {
    const picks = pendingPicks.current;
    // Emptied before the picks are handled, so that none is settled twice. An empty list also
    // tells `onConfirm` that the popup was closed while the licence was being accepted.
    pendingPicks.current = [];
    for (const pick of picks) pick[action]();
  };

  const handleAdd = async (files: File[]) => {
    const pick = add(files);
    // Nothing is left to upload if every picked file exceeds the size limit; those files stay
    // listed with their error.
    if (!pick.hasPendingUploads()) return;
    const hasLicense = await checkLicense();
    // Both conditions can change during the await: the user may have closed the form or removed
    // the picked files.
    if (!isShown.current || !pick.hasPendingUploads()) return;
    if (hasLicense) return pick.upload();
    pendingPicks.current.push(pick);
    // The first waiting pick has already opened the popup; a second one makes the length 2 and
    // just joins it.
    if (pendingPicks.current.length > 1) return;
    showPopup({
      type: PopupTypes.CLOUD_LICENSE_POPUP,
      data: {
        licenseUrl: `${settings.cloudSiteUrl}/LA`,
        closeByBackdropClick: true,
        onClose: () => finishPendingPicks('drop'),
        onConfirm: async () => {
          await acceptLicense();
          // The popup was closed in the meantime.
          if (pendingPicks.current.length === 0) return;
          hidePopup();
          finishPendingPicks('upload');
        },
      },
    });
  };

  const handleClick = useCallback(
    ({ name, url }: CloudAttachEntry) => {
      // A file has no link while it is uploading or after its upload has failed, so clicking it
      // does nothing.
      if (!url) return;
      logger.send('calendar_attach_viewing_web', { i: getFileExtension(name) ?? '' });
      // Only absolute http and https links are opened. Any other scheme, such as `javascript:`, is
      // logged instead.
      if (/^https?:\/\//i.test(url)) {
        window.open(url, '_blank', 'noopener,noreferrer');
        return;
      }
      const eventUid = eventUri ?? 'created_event';
      logger.send('attach_bad_url', { rlog: 'attach_bad_url', rlog_message: { eventUid } });
    },
    [logger, eventUri],
  );

  return (
    <FormField icon={attachIcon}>
      <FilesSelect
        attaches={entries}
        isEditable={isEditable}
        withAlert={Boolean(hasAlert) && entries.length > 0}
        onAdd={handleAdd}
        onRemove={remove}
        onAttachClick={handleClick}
        overlayContainer={containerRef?.current}
      />
    </FormField>
  );
});
