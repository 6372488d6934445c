import type { UID } from '@quillon/calendar-api';
import { settings } from '../../settings';

/** Returns the URL at which other calendar apps can read and edit one of the user's own calendars. */
export function getCalDavLink(email: string, uid: UID): string {
  const [name, domain] = email.split('@');
  const root = window.ROOT_URL || settings.calendarUrl;
  return encodeURI(`${root}principals/${domain}/${name}/calendars/${uid}/`);
}
