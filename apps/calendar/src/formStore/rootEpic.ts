import { calendarsEpic, setDefaultCalendar } from './calendars/epics';
import { combineHandlers } from './combineHandlers';
import { createFormRedirect } from './createFormRedirect';
import { editPage } from './editPage/epics';
import { featuresEpic } from './features/epics';
import { flagsEpic } from './flags/epics';
import type { StoreHandler } from './StoreHandler';
import { sendZorvanLog } from './sendZorvan';

/**
 * All handlers of the store, `formsEpic` among them when it is given. The order matters: a handler sees the state as
 * the answers of those before it left it.
 */
export const createRootEpic = (formsEpic?: StoreHandler): StoreHandler =>
  combineHandlers(
    calendarsEpic,
    featuresEpic,
    flagsEpic,
    ...(formsEpic ? [formsEpic] : []),
    sendZorvanLog,
    createFormRedirect,
    editPage,
    setDefaultCalendar,
  );
