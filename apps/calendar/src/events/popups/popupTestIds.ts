import { RecurrenceRange } from '@quillon/calendar-api';

export const POPUP_TEST_IDS = {
  container: 'popup-container',
  /** `Button` and `Input` append their type, e.g. "popup-confirm-button". */
  confirm: 'popup-confirm',
  comment: 'popup-comment',
  range: {
    [RecurrenceRange.ONE]: 'popup-recurrence-one',
    [RecurrenceRange.FOLLOWING]: 'popup-recurrence-following',
    [RecurrenceRange.ALL]: 'popup-recurrence-all',
  },
};
