/*
 * Defines the actions that choose, check, replace and clear the recurrence of a form, and those
 * for its list of options. A choice takes two steps: a request with the key and the start, then an
 * answer that adds the option found in the form. A check is answered by either the valid action or
 * the clearing one.
 */
import type { RecurrenceNamesType } from '../../helpers/recurrence/names';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { createAction } from '../../utils/actions';
import type { RecurrenceOption } from './options';

/** The editor of custom recurrence rules has its own enum with the same name. */
export enum ERecurrenceAction {
  /**
   * The answer to SET_RECURRENCE, with the selected option.
   */
  SET_RECURRENCE_VALUE = '@form/recurrence/SET_RECURRENCE_VALUE',
  /**
   * The request that starts a choice.
   */
  SET_RECURRENCE = '@form/recurrence/SET_RECURRENCE',
  RECURRENCE_OPTIONS = '@form/recurrence/RECURRENCE_OPTIONS',
  CHECK_VALID_RECURRENCE_EVENT = '@form/recurrence/CHECK_VALID_RECURRENCE_EVENT',
  RECURRENCE_EVENT_VALID = '@form/recurrence/RECURRENCE_EVENT_VALID',
  CLEAR_RECURRENCE = '@form/recurrence/CLEAR_RECURRENCE',
  CLEAR_RECURRENCE_OPTION = '@form/recurrence/CLEAR_RECURRENCE_OPTION',
  /**
   * Brings a finished rule instead of a key, so no option has to be looked up.
   */
  SET_RECURRENCE_EDIT = '@form/recurrence/SET_RECURRENCE_EDIT',
  SET_RECURRENCE_OPTION_EDIT = '@form/recurrence/SET_RECURRENCE_OPTION_EDIT',
  /**
   * Follows a choice or a clearing, but not SET_RECURRENCE_EDIT.
   */
  CHANGED = '@form/recurrence/CHANGED',
  SET_LOADING = '@form/recurrence/SET_LOADING',
}

export interface ChosenRecurrence {
  key: RecurrenceNamesType;
  /** The event's start. */
  from: Date;
  /**
   * Absent if the form's list has no option with this key. A rule built without it gets the
   * interval 1 and no custom days.
   */
  selectedOption?: RecurrenceOption;
}

const Types = ERecurrenceAction;

export const recurrenceActionCreators = {
  recurrenceEvent: createAction(Types.SET_RECURRENCE_VALUE, (choice: ChosenRecurrence) => choice),
  setRecurrenceEvent: createAction(
    Types.SET_RECURRENCE,
    (choice: Pick<ChosenRecurrence, 'key' | 'from'>) => choice,
  ),
  checkValidRecurrenceEvent: createAction(Types.CHECK_VALID_RECURRENCE_EVENT, (from: Date) => from),
  recurrenceEventValid: createAction(Types.RECURRENCE_EVENT_VALID),
  clearRecurence: createAction(Types.CLEAR_RECURRENCE),
  recurrenceEdit: createAction(Types.SET_RECURRENCE_EDIT, (rule: RecurrenceRule) => rule),
  changed: createAction(Types.CHANGED),
  setLoading: createAction(Types.SET_LOADING, (isLoading: boolean) => isLoading),
};

export const recurrenceOptionActionCreators = {
  recurrenceOption: createAction(Types.RECURRENCE_OPTIONS, (from: Date) => from),
  clearRecurrenceOption: createAction(Types.CLEAR_RECURRENCE_OPTION),
  recurrenceEditOption: createAction(
    Types.SET_RECURRENCE_OPTION_EDIT,
    (event: { recurrence: RecurrenceRule; from: Date }) => event,
  ),
};
