import { calendarsEpic, setDefaultCalendar } from './calendars/epics';
import { combineHandlers } from './combineHandlers';
import { createEpic } from './create/epics';
import { createFormRedirect } from './createFormRedirect';
import { editEpic } from './edit/epics';
import { editPage } from './editPage/epics';
import { featuresEpic } from './features/epics';
import { flagsEpic } from './flags/epics';
import { formEventEpic } from './form/epics';
import { sendZorvanLog } from './sendZorvan';

/** The order matters: a handler sees the state as the answers of those before it left it. */
const commonEpic = combineHandlers(
  calendarsEpic,
  createEpic,
  featuresEpic,
  flagsEpic,
  formEventEpic,
  editEpic,
  sendZorvanLog,
);

export const rootEpic = combineHandlers(commonEpic, createFormRedirect, editPage, setDefaultCalendar);
