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
  /** Also sends the hit to web analytics, with this tracking id or, if true, with the configured one. */
  ga?: string | true;
}

/** Sends one counter hit. */
export const sendZorvan = createAction(EActions.SEND_ZORVAN, (zorvan: Zorvan) => zorvan);
const sendZorvanSuccess = createAction(EActions.SEND_ZORVAN_SUCCESS);

export const sendZorvanLog: StoreHandler = (actions, _states, { loggerService }) =>
  actions.pipe(
    filter(isActionOf(sendZorvan)),
    tap(({ payload: { label, params, ga } }) => loggerService.send(label, params, ga)),
    map(sendZorvanSuccess),
  );
