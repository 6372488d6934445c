import { calendarsEpic, setDefaultCalendar } from './calendars/epics';
import { combineHandlers } from './combineHandlers';
import { createFormRedirect } from './createFormRedirect';
import { editPage } from './editPage/epics';
import { featuresEpic } from './features/epics';
import { flagsEpic } from './flags/epics';
import type { StoreHandler } from './StoreHandler';
import { sendZorvanLog } from './sendZorvan';

/**
 * Combines all handlers of the store, including `formsEpic` if it is given. Their order matters, because a handler can
 * already see how previous handlers have changed the state in response to the same action.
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
