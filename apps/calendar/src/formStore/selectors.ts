import { Access } from '@quillon/calendar-api';
import { isSameEmail } from '../helpers/attendees/isSameEmail';
import type { AppState } from './appReducer';
import type { FormSlot } from './slots/formSlot';

type FormState = Pick<AppState, 'form'>;

export const isEditForm = ({ form }: FormState): boolean => form.current === 'edit';
export const isCreateForm = ({ form }: FormState): boolean => form.current === 'create';

/** Returns the current form. */
export const getFormByType = ({ form }: FormState): FormSlot => form.forms[form.current];

/** Whether the user organizes the event of the current form. */
export function isOrganizer(state: FormState): boolean {
  const { organizer, userEmail } = getFormByType(state).attendees;
  return organizer !== null && isSameEmail(organizer.email, userEmail);
}

/** Returns the user's access to the event of the current form. For a new event, it is full access. */
export const getAccess = (state: Pick<AppState, 'form' | 'edit'>): Access =>
  isEditForm(state) ? state.edit.access : Access.FULL;
