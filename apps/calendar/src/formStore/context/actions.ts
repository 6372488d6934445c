import { createAction } from '../../utils/actions';
import type { ContextState } from './reducer';

export enum EContextAction {
  INIT = '@context/init',
}

export const contextInit = createAction(EContextAction.INIT, (context: Partial<ContextState>) => context);
