import { makeVar } from '@apollo/client/core';
import type { UID } from '@quillon/calendar-api';
import vantrel from '@quillon/vantrel';
import { getStorage } from '@quillon-core/bridge';
import type { Logger } from '../../common/logger/Logger';

/** One list for the device, whoever is signed in. */
const STORAGE_KEY = 'hiddenCalendars';
const LOGGED_LENGTH = 100;

/** The uids of the calendars that the user hides on this device. */
export const hiddenCalendars = makeVar<readonly UID[]>([]);

const countStorageError = (error: unknown) =>
  vantrel.send('err_from_storage_work', {
    rlog: 'err_from_storage_work',
    // An error itself would be empty as JSON.
    rlog_message: { error: String(error) },
  });

let isRead = false;

/** Whether the list has been read on this page. From then on it stays in memory, and nobody has to wait for it. */
export const areHiddenCalendarsKnown = (): boolean => isRead;

let lastTask: Promise<unknown> = Promise.resolve();

/**
 * One task after another. A host may take seconds to read: a change made meanwhile on the list that is not there yet
 * would be stored in place of everything hidden before.
 */
function inOrder<T>(task: () => Promise<T>): Promise<T> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}

const changeHiddenCalendars = (change: (uids: readonly UID[]) => readonly UID[], logger?: Logger) =>
  inOrder(async () => {
    const uids = hiddenCalendars();
    const changed = change(uids);
    if (changed.length === uids.length) return;
    hiddenCalendars(changed);
    vantrel.send('switch_calendar');
    try {
      const storage = await getStorage(logger);
      await storage.setItem(STORAGE_KEY, changed.join(','));
    } catch (error) {
      countStorageError(error);
    }
  });

export const setHiddenCalendar = (uid: UID, logger?: Logger): Promise<void> =>
  changeHiddenCalendars((uids) => (uids.includes(uid) ? uids : [...uids, uid]), logger);

export const removeHiddenCalendar = (uid: UID, logger?: Logger): Promise<void> =>
  changeHiddenCalendars((uids) => uids.filter((item) => item !== uid), logger);

async function readHiddenCalendars(logger?: Logger): Promise<string | null> {
  try {
    const storage = await getStorage(logger);
    const stored = await storage.getItem(STORAGE_KEY);
    logger?.log.add('hidden_calendars_loaded', { calendars: stored?.slice(0, LOGGED_LENGTH) });
    // Every page reads the list when it opens. An equal one in place of this would make all pages draw their events anew.
    if ((stored ?? '') !== hiddenCalendars().join(',')) hiddenCalendars(stored ? stored.split(',') : []);
    return stored;
  } catch (error) {
    logger?.log.error('hidden_calendars_error', { error: String(error) });
    countStorageError(error);
    return null;
  }
}

let reading: Promise<string | null> | undefined;

/** Takes the list over from storage. Who asks while it is being read waits for the same answer. */
export function getHiddenCalendars(logger?: Logger): Promise<string | null> {
  reading ??= inOrder(() => readHiddenCalendars(logger)).finally(() => {
    reading = undefined;
    isRead = true;
  });
  return reading;
}
