import type { InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import type { send } from '@quillon-core/bridge';
import { setUrlParams } from '../../../helpers/deepLinks';

/** URLs of the host's own pages. */
const messagePortalUrl = 'portal://QuillonApp/openMessage';
const attachPortalUrl = 'portal://QuillonApp/openAttach';

type Send = typeof send;

/** Makes the host open the e-mail that an event was created from. */
export const getTouchOpenMessageHandler =
  (sendToHost: Send) =>
  ({ uidl, threadID, folderID }: Pick<InviteMessageInfo, 'uidl' | 'threadID' | 'folderID'>): void => {
    sendToHost('OpenPopup', setUrlParams(messagePortalUrl, { messageID: uidl, threadID, folderID }));
  };

/** Makes the host open an attachment of the e-mail that an event was created from. */
export const getTouchOpenAttachHandler =
  (sendToHost: Send) =>
  ({ path, folderID }: Pick<InviteMessageAttach, 'path' | 'folderID'>): void => {
    const [messageID, ...attachID] = path.split(';');
    sendToHost(
      'OpenPopup',
      setUrlParams(attachPortalUrl, { messageID, attachID: attachID.join(';'), folderID }),
    );
  };
