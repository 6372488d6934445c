import { makeCalendarLeaf, shape } from './calendarLeaf';

/** A calendar leaf with a question mark, for an event that can't be shown. */
export default makeCalendarLeaf(
  'icon_secondary',
  shape(
    'icon_accent',
    'M92.5 88c-9.4 0-16.5 5.6-17.6 14.2a4 4 0 0 0 8 1c.6-4.5 4.3-7.2 9.6-7.2 5.5 0 9.2 2.9 9.2 7.2 0 3.3-1.7 5.2-6.3 8-5 3-7 6-7 10.6v1.7a4 4 0 0 0 8 0v-1.2c0-2 .8-3 4-5 5.8-3.5 9.3-7.6 9.3-14.2 0-8.8-7.1-15.1-17.2-15.1zM92.4 132a5 5 0 1 1 0 10 5 5 0 0 1 0-10z',
  ),
);
