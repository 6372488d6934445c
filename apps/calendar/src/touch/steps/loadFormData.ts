/*
 * Dispatches the requests for features and calendars to the form's store, then the context, which
 * combines page settings with the default app configuration and turns the native select and date
 * picker on. Nothing is awaited or returned, so a caller can't tell from this function when the
 * data has arrived.
 */
import { getLegacyEnvOption, LegacyEnvOption } from '../../common/pageGlobals/getLegacyEnvOption';
import { fetchCalendars } from '../../formStore/calendars/actions';
import { contextInit } from '../../formStore/context/actions';
import { getFeatures } from '../../formStore/features/actions';
import { defaultAppConfiguration } from '../../services/appConfiguration';
import { settings } from '../../settings';
import type { FormStore } from './createFormStore';

/** Loads everything that the event form's store needs before a form opens. */
export function loadFormData({ dispatch }: FormStore): void {
  const { composeEndpoint, strings } = defaultAppConfiguration;
  dispatch(getFeatures());
  dispatch(fetchCalendars());
  dispatch(
    contextInit({
      mailHost: getLegacyEnvOption(LegacyEnvOption.MAIL_HOST, settings.mailHost),
      composeEndpoint,
      useNativeSelect: true,
      useNativeDatePicker: true,
      strings,
    }),
  );
}
