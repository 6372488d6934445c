import type { EntryCleaner } from './cleaners';
import { copyValue } from './copyValue';
import type { Logger } from './createLogger';

interface LogExport {
  logger: Pick<Logger, 'entries'>;
  cleaner: EntryCleaner;
  /** Added to the file next to the entries, without being cleaned. */
  detail: object;
}

/** Exports the log as a JSON file. */
export const saveLogAsBlob = ({ logger, cleaner, detail }: LogExport): Blob => {
  const content = { ts: Date.now(), detail, logger: { entries: logger.entries().map(cleaner) } };
  return new Blob([JSON.stringify(copyValue(content), null, 2)], { type: 'application/json;charset=utf-8' });
};
