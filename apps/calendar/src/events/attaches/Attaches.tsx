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
import { useIsMounted } from '../../utils/useIsMounted';
import type { CloudAttachEntry } from './CloudAttachEntry';
import { FilesSelect } from './FilesSelect';
import { getFileExtension } from './fileNames';
import { type AttachesState, useAttachEntries } from './useAttachEntries';
import { useCloudLicense } from './useCloudLicense';

export interface AttachesProps extends AttachesState {
  access: Access;
  /** The address of a saved event. */
  eventUri?: string;
  /** The form's root element. */
  containerRef?: RefObject<HTMLElement | null>;
}

/** The event's own files, which lie in the user's file cloud. */
export const Attaches = memo(function Attaches({ access, eventUri, containerRef, ...state }: AttachesProps) {
  const logger = useVantrel();
  const { showPopup, hidePopup } = usePopup();
  const { entries, add, remove } = useAttachEntries(state);
  const { checkLicense, acceptLicense } = useCloudLicense();
  const [hasAlert] = useHasFeatures([Feature.ATTACHES_FILES_ALERT]).features;
  const isMounted = useIsMounted();
  const isEditable = access === Access.FULL;
  /** The files that wait for the licence, as long as its popup is open. */
  const waiting = useRef<File[]>(null);

  useEffect(() => {
    if (isEditable) checkLicense();
    return () => {
      if (waiting.current) hidePopup();
      waiting.current = null;
    };
  }, []);

  const handleAdd = async (files: File[]) => {
    const hasLicense = await checkLicense();
    if (!isMounted.current) return;
    if (hasLicense) return add(files);
    waiting.current = files;
    showPopup({
      type: PopupTypes.CLOUD_LICENSE_POPUP,
      data: {
        licenseUrl: `${settings.cloudSiteUrl}/LA`,
        closeByBackdropClick: true,
        onClose: () => {
          waiting.current = null;
        },
        onConfirm: async () => {
          await acceptLicense();
          // Closed or confirmed meanwhile.
          if (waiting.current !== files) return;
          waiting.current = null;
          hidePopup();
          add(files);
        },
      },
    });
  };

  const handleClick = useCallback(
    ({ name, url }: CloudAttachEntry) => {
      if (!url) return;
      logger.send('calendar_attach_viewing_web', { i: getFileExtension(name) ?? '' });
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
