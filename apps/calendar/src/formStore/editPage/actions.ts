/*
 * Defines the two actions that the edit page's reducer handles, both carrying a boolean: whether
 * the page is loading and whether its dependencies are loaded.
 */
import { createAction } from '../../utils/actions';

export enum EEditEventPageActions {
  SET_LOADING = '@pages/edit/SET_LOADING',
  SET_DEPENDENCIES_LOADED = '@pages/edit/SET_DEPENDENCIES_LOADED',
}

export const editEventPageActionCreators = {
  setLoading: createAction(EEditEventPageActions.SET_LOADING, (isLoading: boolean) => isLoading),
  setDependenciesLoaded: createAction(
    EEditEventPageActions.SET_DEPENDENCIES_LOADED,
    (isLoaded: boolean) => isLoaded,
  ),
};
