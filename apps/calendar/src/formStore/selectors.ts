import type { AppState } from './appReducer';

export const isEditForm = ({ form }: Pick<AppState, 'form'>): boolean => form.current === 'edit';
export const isCreateForm = ({ form }: Pick<AppState, 'form'>): boolean => form.current === 'create';
