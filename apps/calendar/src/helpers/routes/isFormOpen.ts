import { touchRoutes } from './touchRoutes';

const { create, edit } = touchRoutes.templates;
const formPaths = [create, edit, '/calendar/'];

/** Whether the current page contains a form that the user may be filling in: an event or a calendar form. */
export function isFormOpen(): boolean {
  // The router ignores the letter case of paths and a "/" at their end.
  const pathname = window.location.pathname.toLowerCase();
  return formPaths.some((path) => pathname.startsWith(path));
}
