/*
 * Holds the environment that a front end reports through contextInit, with defaults until then.
 */
import { settings } from '../../settings';
import { isActionOf } from '../../utils/actions';
import type { StoreAction } from '../StoreAction';
import { type ContextState, contextInit } from './actions';

export const defaultContextState: ContextState = {
  isWindows: false,
  mailHost: settings.mailHost,
  composeEndpoint: 'compose',
  useNativeSelect: false,
  useNativeDatePicker: false,
  strings: { form: { title: '', reminders: { forTime: '', forText: '' } } },
};

export function context(state = defaultContextState, action: StoreAction): ContextState {
  if (!isActionOf(contextInit)(action)) return state;
  // Starts afresh instead of from the old state: a field that the payload leaves out, such as
  // composeEndpoint, becomes undefined. The payload comes last, so it can override the three
  // flags.
  return {
    isWindows: window.navigator.platform.includes('Win'),
    useNativeSelect: false,
    useNativeDatePicker: false,
    ...action.payload,
  };
}
