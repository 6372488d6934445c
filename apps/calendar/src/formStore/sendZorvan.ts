import { filter, map, tap } from 'rxjs';
import type { CounterLabel, CounterParams } from '../common/logger/Logger';
import { createAction, isActionOf } from '../utils/actions';
import type { StoreHandler } from './StoreHandler';

export enum EActions {
  SEND_ZORVAN = '@common/SEND_ZORVAN',
  SEND_ZORVAN_SUCCESS = '@common/SEND_ZORVAN_SUCCESS',
}

export interface Zorvan {
  label: CounterLabel;
  params?: CounterParams;
  /** Also counts the hit in web analytics: there under this id, or with true under the configured one. */
  ga?: string | true;
}

/** One counter hit. */
export const sendZorvan = createAction(EActions.SEND_ZORVAN, (zorvan: Zorvan) => zorvan);
const sendZorvanSuccess = createAction(EActions.SEND_ZORVAN_SUCCESS);

export const sendZorvanLog: StoreHandler = (actions, _states, { loggerService }) =>
  actions.pipe(
    filter(isActionOf(sendZorvan)),
    tap(({ payload: { label, params, ga } }) => loggerService.send(label, params, ga)),
    map(sendZorvanSuccess),
  );
