import { type FormType, formActionCreators } from '../helpers/eventForm/formActions';
import { isActionOf } from '../utils/actions';
import { editActionCreators } from './edit/actions';
import type { StoreAction } from './StoreAction';
import { type FormSlot, formSlot } from './slots/formSlot';

export interface FormsState {
  /** The form that actions apply to. The other one keeps its state. */
  current: FormType;
  forms: Record<FormType, FormSlot>;
}

export const defaultFormState: FormSlot = formSlot(undefined, { type: '' });

export const defaultFormsState: FormsState = {
  current: 'create',
  forms: { create: defaultFormState, edit: defaultFormState },
};

export function form(state = defaultFormsState, action: StoreAction): FormsState {
  const { current, forms } = state;
  const isOpened = isActionOf(editActionCreators.editRender)(action);
  if (isOpened && current !== 'edit') return state;
  // An event that is opened in place of another one must not inherit its fields.
  const previous = isOpened ? formSlot(forms.edit, formActionCreators.clearSaved()) : forms[current];
  const slot = formSlot(previous, action);
  const next = isActionOf(formActionCreators.setType)(action) ? action.payload : current;
  if (slot === forms[current] && next === current) return state;
  return { current: next, forms: { ...forms, [current]: slot } };
}
