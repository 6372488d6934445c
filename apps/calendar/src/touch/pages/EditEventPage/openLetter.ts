import type { InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import type { send } from '@quillon-core/bridge';
import { setUrlParams } from '../../../helpers/deepLinks';

/** Pages of the host's own. */
const messagePortalUrl = 'portal://QuillonApp/openMessage';
const attachPortalUrl = 'portal://QuillonApp/openAttach';

type Send = typeof send;

/** Shows the letter that an event was made from. */
export const getTouchOpenMessageHandler =
  (sendToHost: Send) =>
  ({ uidl, threadID, folderID }: Pick<InviteMessageInfo, 'uidl' | 'threadID' | 'folderID'>): void => {
    sendToHost('OpenPopup', setUrlParams(messagePortalUrl, { messageID: uidl, threadID, folderID }));
  };

/** Shows one of that letter's files. */
export const getTouchOpenAttachHandler =
  (sendToHost: Send) =>
  ({ path, folderID }: Pick<InviteMessageAttach, 'path' | 'folderID'>): void => {
    const [messageID, ...attachID] = path.split(';');
    sendToHost(
      'OpenPopup',
      setUrlParams(attachPortalUrl, { messageID, attachID: attachID.join(';'), folderID }),
    );
  };
