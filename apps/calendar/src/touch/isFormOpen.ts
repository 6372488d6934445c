import { touchRoutes } from '../helpers/routes';

const { create, edit } = touchRoutes.templates;

/** Whether the page in view holds what a person is typing: an event, or one of the calendar forms. */
export function isFormOpen({ pathname }: Pick<Location, 'pathname'> = window.location): boolean {
  return pathname === create || pathname === edit || pathname.startsWith('/calendar/');
}
