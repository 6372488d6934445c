import { combineHandlers } from './combineHandlers';
import { createEpic } from './create/epics';
import { editEpic } from './edit/epics';
import { formEventEpic } from './form/epics';

/** The handlers of the two forms. Only a front end that renders these forms needs them at startup. */
export const formsEpic = combineHandlers(createEpic, formEventEpic, editEpic);
