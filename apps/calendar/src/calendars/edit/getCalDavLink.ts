import type { UID } from '@quillon/calendar-api';
import { settings } from '../../settings';

/** Where calendar programs read and write a calendar of the user's own. */
export function getCalDavLink(email: string, uid: UID): string {
  const [name, domain] = email.split('@');
  const root = window.ROOT_URL || settings.calendarUrl;
  return encodeURI(`${root}principals/${domain}/${name}/calendars/${uid}/`);
}
