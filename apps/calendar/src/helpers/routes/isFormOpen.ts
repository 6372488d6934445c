import { touchRoutes } from './touchRoutes';

const { create, edit } = touchRoutes.templates;
const formPaths = [create, edit, '/calendar/'];

/** Whether the page in view holds what a person is typing: an event, or one of the calendar forms. */
export function isFormOpen(): boolean {
  // The router knows its pages in any letter case, and with a "/" at the end.
  const pathname = window.location.pathname.toLowerCase();
  return formPaths.some((path) => pathname.startsWith(path));
}
