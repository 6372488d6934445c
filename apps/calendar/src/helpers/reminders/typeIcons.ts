/*
 * Assigns an icon to each reminder channel; SMS and push share one.
 */
import { ReminderType } from '@quillon/calendar-api';
import type { IconTree } from '@tessaly/icons/iconTree';
import mail from '@tessaly/icons/src/quillon/categories/mail';
import konvo from '@tessaly/icons/src/quillon/logotypes/konvo';
import browserWindow from '@tessaly/icons/src/quillon/navigation/window';
import mobile from '@tessaly/icons/src/quillon/status/mobile';

/**
 * The Record type requires an entry for every ReminderType, so a new channel without an icon fails
 * type checking.
 */
export const typeIcons: Readonly<Record<ReminderType, IconTree>> = {
  [ReminderType.notify]: browserWindow,
  [ReminderType.sms]: mobile,
  [ReminderType.konvo]: konvo,
  [ReminderType.push]: mobile,
  [ReminderType.email]: mail,
};
