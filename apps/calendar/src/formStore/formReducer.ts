export interface FormsState {
  /** The variant of the event form that actions go to. */
  current: 'create' | 'edit';
}

export const defaultFormsState: FormsState = { current: 'create' };

export const form = (state = defaultFormsState): FormsState => state;
