import { MILLISEC_IN_SEC, type ReminderRecord } from '@quillon/calendar-api';

/** Whether the moment of an event's reminder has passed. */
export const isReminderPast = ({ interval }: Pick<ReminderRecord, 'interval'>, eventStart: Date): boolean =>
  eventStart.getTime() - interval * MILLISEC_IN_SEC < Date.now();
