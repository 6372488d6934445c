import type { ListedCalendar } from '@quillon/calendar-api';

/** A calendar that the user hasn't accepted or declined yet, with the data shown in its row. */
export interface UnacceptedCalendar extends Pick<ListedCalendar, 'uid' | 'title' | 'access'> {
  owner: {
    /** The e-mail if the owner has no name. */
    name: string;
    /** URL of the avatar. */
    avatar: string;
  };
}
