/*
 * Defines the actions for the call link of an event's form. A fetch is answered by fetchSuccess
 * with the link or by fetchFailed, unless a reset cancels it, and the reset itself is confirmed by
 * resetSuccess. callChanged carries no link: it only signals that the link was fetched, changed or
 * removed, so a listener has to get the current value elsewhere.
 */
import type { ECallStages } from '../../helpers/eventForm/ECallStages';
import { createAction } from '../../utils/actions';

/** Front ends rely on these values. */
export enum ECallActions {
  FETCH = '@create/call/FETCH_CALL',
  FETCH_SUCCESS = '@create/call/FETCH_CALL_SUCCESS',
  FETCH_FAILED = '@create/call/FETCH_CALL_FAILED',
  SET_URL = '@create/call/SET_URL',
  RESET = '@create/call/RESET',
  RESET_SUCCESS = '@create/call/RESET_SUCCESS',
  CHANGE_URL = '@create/call/CHANGE',
  SET_STAGE = '@create/call/SET_STAGE',
  CHANGED = '@form/call/changed',
  CALL_ALL = '@form/call/CALL_ALL',
}

const Types = ECallActions;

export const callActionCreators = {
  fetch: createAction(Types.FETCH),
  fetchSuccess: createAction(Types.FETCH_SUCCESS, (url: string) => url),
  fetchFailed: createAction(Types.FETCH_FAILED),
  reset: createAction(Types.RESET),
  resetSuccess: createAction(Types.RESET_SUCCESS),
  changeUrl: createAction(Types.CHANGE_URL, (url: string) => url),
  setStage: createAction(Types.SET_STAGE, (stage: ECallStages) => stage),
  callChanged: createAction(Types.CHANGED),
  /** Calls the organizer, and the attendees who have accepted at least tentatively. */
  callAll: createAction(Types.CALL_ALL),
};
