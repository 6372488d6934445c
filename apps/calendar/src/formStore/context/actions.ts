import { createAction } from '../../utils/actions';

/** The environment in which a front end shows the form. */
export interface ContextState {
  isWindows: boolean;
  useNativeSelect: boolean;
  useNativeDatePicker: boolean;
  /** Host of the mail web client. */
  mailHost?: string;
  composeEndpoint?: string;
  strings?: { form: { title: string; reminders: { forTime: string; forText: string } } };
}

export enum EContextAction {
  INIT = '@context/init',
}

export const contextInit = createAction(EContextAction.INIT, (context: Partial<ContextState>) => context);
