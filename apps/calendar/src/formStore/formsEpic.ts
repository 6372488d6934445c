import { combineHandlers } from './combineHandlers';
import { createEpic } from './create/epics';
import { editEpic } from './edit/epics';
import { formEventEpic } from './form/epics';

/** Everything that the two forms do by themselves. Only a front end that draws them needs it at once. */
export const formsEpic = combineHandlers(createEpic, formEventEpic, editEpic);
