import type { Logger } from '../common/logger/Logger';
import { Action, View } from '../helpers/deepLinks';
import { touchRoutes } from '../helpers/routes';
import type { LaunchParams } from '../utils/urlParams';

/** Returns the URL that the launch parameters request, or undefined if the launch URL should stay. */
export function chooseRoute(params: LaunchParams): string | undefined {
  const { pathname } = window.location;
  const { action, uid, view, theme, source } = params;
  const date = new Date(Number(params.timestamp));

  if (pathname === touchRoutes.notFound.templatePath) {
    return undefined;
  }
  if (action === Action.openImportCalendarLinkForm) {
    return touchRoutes.importCalendarLink.getLocation();
  }
  if (uid && pathname !== touchRoutes.edit.templatePath) {
    return touchRoutes.edit.getLocation(params);
  }
  // Ignores missing, zero and invalid timestamps.
  if (view === View.agenda && date.getTime()) {
    return touchRoutes.agenda.getLocation(date.getTime(), theme, source);
  }
  if (view === View.day && date.getTime()) {
    return touchRoutes.dayEvents.getLocation(date, theme, source);
  }
  return undefined;
}

/** Replaces the launch URL with the one that the launch parameters request. */
export function routeByUrlParams(params: LaunchParams, loggerService: Pick<Logger, 'log'>): void {
  const route = chooseRoute(params);
  if (route) {
    loggerService.log.add('replace-state', route);
    // Keeps the history entry and its state.
    window.history.replaceState(window.history.state, '', route);
  }
}
