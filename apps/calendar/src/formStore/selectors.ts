import { Access } from '@quillon/calendar-api';
import type { AppState } from './appReducer';
import type { FormSlot } from './slots/formSlot';

type FormState = Pick<AppState, 'form'>;

export const isEditForm = ({ form }: FormState): boolean => form.current === 'edit';
export const isCreateForm = ({ form }: FormState): boolean => form.current === 'create';

/** The form that is current. */
export const getFormByType = ({ form }: FormState): FormSlot => form.forms[form.current];

/** Whether the user organizes the event of the current form. */
export function isOrganizer(state: FormState): boolean {
  const { organizer, userEmail } = getFormByType(state).attendees;
  return organizer !== null && organizer.email === userEmail;
}

/** What the user may do with the event of the current form: everything with a new one. */
export const getAccess = (state: Pick<AppState, 'form' | 'edit'>): Access =>
  isEditForm(state) ? state.edit.access : Access.FULL;
