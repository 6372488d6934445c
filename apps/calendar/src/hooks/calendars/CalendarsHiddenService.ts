import { makeVar } from '@apollo/client/core';
import type { UID } from '@quillon/calendar-api';
import vantrel from '@quillon/vantrel';
import { getStorage } from '@quillon-core/bridge';
import type { Logger } from '../../common/logger/Logger';

/** The list is shared by all users of the device. */
const STORAGE_KEY = 'hiddenCalendars';
const LOGGED_LENGTH = 100;

/** The uids of the calendars that the user hides on this device. */
export const hiddenCalendars = makeVar<readonly UID[]>([]);

const countStorageError = (error: unknown) =>
  vantrel.send('err_from_storage_work', {
    rlog: 'err_from_storage_work',
    // An error object would be serialized as an empty one.
    rlog_message: { error: String(error) },
  });

let isRead = false;

/** Whether the list has been read on this page. It stays in memory from then on, so there is no need to wait for it. */
export const areHiddenCalendarsLoaded = (): boolean => isRead;

let lastTask: Promise<unknown> = Promise.resolve();

/**
 * Runs tasks one after another. A host may take seconds to read the list, and a change that is made before then would
 * overwrite the stored list.
 */
function runInOrder<T>(task: () => Promise<T>): Promise<T> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}

const changeHiddenCalendars = (change: (uids: readonly UID[]) => readonly UID[], logger?: Logger) =>
  runInOrder(async () => {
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
    // Every page reads the list when it opens. Replacing it with an equal list would re-render the events of all pages.
    if ((stored ?? '') !== hiddenCalendars().join(',')) hiddenCalendars(stored ? stored.split(',') : []);
    return stored;
  } catch (error) {
    logger?.log.error('hidden_calendars_error', { error: String(error) });
    countStorageError(error);
    return null;
  }
}

let reading: Promise<string | null> | undefined;

/** Reads the list from storage. Concurrent calls share one result. */
export function getHiddenCalendars(logger?: Logger): Promise<string | null> {
  reading ??= runInOrder(() => readHiddenCalendars(logger)).finally(() => {
    reading = undefined;
    isRead = true;
  });
  return reading;
}
