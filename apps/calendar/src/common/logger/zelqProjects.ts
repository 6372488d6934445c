import { Source } from '../../utils/source';

const PROJECT_ID_WEB_TOUCH = '3197565';
const PROJECT_ID_WEBVIEW_TOUCH = '3247280';

/** The page counter's project for each way in which the client is opened. */
export const zelqCalendarTouchProjectDictionary: Readonly<Record<Source, string>> = {
  [Source.WEB]: PROJECT_ID_WEB_TOUCH,
  [Source.NEW_WEB]: PROJECT_ID_WEB_TOUCH,
  [Source.KONVO_DESKTOP]: PROJECT_ID_WEB_TOUCH,
  [Source.KONVO_TOUCH]: PROJECT_ID_WEB_TOUCH,
  [Source.TOUCH]: PROJECT_ID_WEB_TOUCH,
  [Source.OLD_TOUCH]: PROJECT_ID_WEB_TOUCH,
  [Source.SUPERAPP]: PROJECT_ID_WEBVIEW_TOUCH,
  [Source.WEBVIEW]: PROJECT_ID_WEBVIEW_TOUCH,
};
