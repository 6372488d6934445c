import type { ListedCalendar } from '@quillon/calendar-api';

/** A calendar that awaits the user's answer, as its row shows it. */
export interface UnacceptedCalendar extends Pick<ListedCalendar, 'uid' | 'title' | 'access'> {
  owner: {
    /** The e-mail of an owner without a name. */
    name: string;
    /** The address of a picture. */
    avatar: string;
  };
}
