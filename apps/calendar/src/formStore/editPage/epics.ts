/*
 * Reports to the store when the edit page's data has arrived, and logs failed edits.
 */
import { ofType } from 'redux-observable';
import { combineLatest, ignoreElements, map, tap } from 'rxjs';
import { EFormZorvanNames, EZorvanTFeatures } from '../../common/logger/counterNames';
import { combineHandlers } from '../combineHandlers';
import { EEditEventActions } from '../eventActionTypes';
import type { StoreHandler } from '../StoreHandler';
import { editEventPageActionCreators } from './actions';

/**
 * combineLatest emits nothing until both sources have emitted, so the flag can't be set with only
 * the user loaded. Later emissions of either dispatch the same true again.
 */
const renderEditPage: StoreHandler = (_actions, _states, { userService, calendarsService }) =>
  combineLatest([userService.user, calendarsService.editableCalendars]).pipe(
    map(() => editEventPageActionCreators.setDependenciesLoaded(true)),
  );

/**
 * Logging is a pure side effect; ignoreElements keeps the error action from being dispatched
 * again, which would loop.
 */
const error: StoreHandler = (actions, _states, { loggerService }) =>
  actions.pipe(
    ofType(EEditEventActions.EDIT_ERROR),
    tap(() => loggerService.send(EFormZorvanNames.rejectForm(EZorvanTFeatures.EDIT_FORM_TOUCH))),
    ignoreElements(),
  );

export const editPage = combineHandlers(renderEditPage, error);
