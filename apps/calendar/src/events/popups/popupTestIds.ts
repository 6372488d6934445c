import { RecurrenceRange } from '@quillon/calendar-api';

export const POPUP_TEST_IDS = {
  container: 'popup-container',
  /** The client's controls add what they are. */
  confirm: 'popup-confirm',
  comment: 'popup-comment',
  range: {
    [RecurrenceRange.ONE]: 'popup-recurrence-one',
    [RecurrenceRange.FOLLOWING]: 'popup-recurrence-following',
    [RecurrenceRange.ALL]: 'popup-recurrence-all',
  },
};
