/*
 * Defines the message vocabulary of a form store: the enum holds the type strings, and the
 * creators build the actions that carry them. Each enum member has one creator, so code that
 * dispatches can use the creators and code that handles actions can match on the enum. Where an
 * action has a typed payload, the creator gets a function that returns its argument unchanged and
 * so fixes the parameter's type.
 */
import type { EventSource, InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import { createAction } from '../../utils/actions';
import type { FormSource } from './FormSource';

/** Actions on a whole form in the form store. Front ends rely on these values. */
export enum EFormActions {
  INIT = '@create/INIT',
  CLEAR_SAVED = '@create/CLEAR_SAVED',
  SET_SCROLL = '@create/SET_SCROLL',
  CORRECT_POSITION = '@create/CORRECT_POSITION',
  OPEN_CONTROL = '@create/OPEN_CONTROL',
  CLOSE_CONTROL = '@create/CLOSE_CONTROL',
  DISABLE_FORM = '@form/DISABLE_FORM',
  ENBALE_FORM = '@create/ENBALE_FORM',
  VALIDATION_ERROR = '@create/VALIDATION_ERROR',
  SUBMIT_FORM = '@create/SUBMIT_FORM',
  SUBMIT_FORM_SUCCESS = '@create/SUBMIT_FORM_SUCCESS',
  SUBMIT_FORM_ERROR = '@create/SUBMIT_FORM_ERROR',
  CLICK_CLOSE = '@create/CLICK_CLOSE',
  CLOSE_FORM = '@create/CLOSE_FORM',
  CLOSE_SUCCESS = '@create/CLOSE_SUCCESS',
  SET_FIELD = '@create/SET_FIELD',
  SET_FIELD_SUCCESS = '@create/SET_FIELD_SUCCESS',
  SET_TYPE = '@create/SET_TYPE',
  SET_SOURCE = '@create/SET_SOURCE',
  SET_MESSAGE = '@form/SET_MESSAGE',
  SET_ATTACHES = '@form/SET_ATTACHES',
  SET_EVENT_SOURCE = '@form/SET_EVENT_SOURCE',
  DATA_CHANGED = '@form/DATA_CHANGED',
}

/**
 * Payload of `setType`, independent of the `FormSource` that `setSource` carries.
 */
export type FormType = 'create' | 'edit';

/**
 * Some creators are named differently from their action: `updateField` sends SET_FIELD,
 * `onValidationError` sends VALIDATION_ERROR and `closeFormSuccess` sends CLOSE_SUCCESS.
 * `updateField` is generic, so the compiler accepts an update of any shape and doesn't check it
 * against the form state.
 */
export const formActionCreators = {
  init: createAction(EFormActions.INIT),
  clearSaved: createAction(EFormActions.CLEAR_SAVED),
  setScroll: createAction(EFormActions.SET_SCROLL, (isOn: boolean) => isOn),
  correctPosition: createAction(EFormActions.CORRECT_POSITION),
  openControl: createAction(EFormActions.OPEN_CONTROL),
  closeControl: createAction(EFormActions.CLOSE_CONTROL),
  disableForm: createAction(EFormActions.DISABLE_FORM),
  enableForm: createAction(EFormActions.ENBALE_FORM),
  onValidationError: createAction(EFormActions.VALIDATION_ERROR),
  submitForm: createAction(EFormActions.SUBMIT_FORM),
  submitFormSuccess: createAction(EFormActions.SUBMIT_FORM_SUCCESS),
  submitFormError: createAction(EFormActions.SUBMIT_FORM_ERROR),
  clickClose: createAction(EFormActions.CLICK_CLOSE),
  closeForm: createAction(EFormActions.CLOSE_FORM),
  closeFormSuccess: createAction(EFormActions.CLOSE_SUCCESS),
  updateField: createAction(EFormActions.SET_FIELD, <Update>(update: Update) => update),
  setFieldSuccess: createAction(EFormActions.SET_FIELD_SUCCESS),
  setType: createAction(EFormActions.SET_TYPE, (type: FormType) => type),
  setSource: createAction(EFormActions.SET_SOURCE, (source: FormSource) => source),
  setMessage: createAction(EFormActions.SET_MESSAGE, (message?: InviteMessageInfo) => message),
  setAttaches: createAction(EFormActions.SET_ATTACHES, (attaches?: InviteMessageAttach[]) => attaches),
  setEventSource: createAction(EFormActions.SET_EVENT_SOURCE, (source: EventSource | null) => source),
  dataChanged: createAction(EFormActions.DATA_CHANGED),
};
