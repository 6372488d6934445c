import type { Logger } from '../common/logger/Logger';
import { Action, View } from '../helpers/deepLinks';
import { touchRoutes } from '../helpers/routes';
import type { LaunchParams } from '../utils/urlParams';

/** The page that the launch parameters ask for, if they ask for another one than the launch address. */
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
  // No time, 0 and what is no time at all ask for nothing.
  if (view === View.agenda && date.getTime()) {
    return touchRoutes.agenda.getLocation(date.getTime(), theme, source);
  }
  if (view === View.day && date.getTime()) {
    return touchRoutes.dayEvents.getLocation(date, theme, source);
  }
  return undefined;
}

/** Puts the page that the launch parameters ask for in the place of the launch address. */
export function routeByUrlParams(params: LaunchParams, loggerService: Pick<Logger, 'log'>): void {
  const route = chooseRoute(params);
  if (route) {
    loggerService.log.add('replace-state', route);
    // The entry stays the same, with what it is marked as.
    window.history.replaceState(window.history.state, '', route);
  }
}
