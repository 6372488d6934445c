import { type FormType, formActionCreators } from '../helpers/eventForm/formActions';
import { isActionOf } from '../utils/actions';
import type { StoreAction } from './StoreAction';
import { type FormSlot, formSlot } from './slots/formSlot';

export interface FormsState {
  /** The form that actions go to. The other one keeps what it holds. */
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
  const slot = formSlot(forms[current], action);
  const next = isActionOf(formActionCreators.setType)(action) ? action.payload : current;
  if (slot === forms[current] && next === current) return state;
  return { current: next, forms: { ...forms, [current]: slot } };
}
