import { calvoLogger } from 'core-logger';
import { downloadFile } from '../../utils/downloadFile';

const filename = 'quillon-core-logger.txt';

/** Downloads the journal of requests and script errors as a file, without secrets and e-mails. */
export async function sendLog(): Promise<{ blob: Blob; filename: string }> {
  const { createCleaner, emailCleaner, saveLogAsBlob, secretCleaner, tokenCleaner } = await import(
    'core-logger/export'
  );
  const cleaner = createCleaner([emailCleaner, tokenCleaner, secretCleaner]);
  const blob = saveLogAsBlob({ logger: calvoLogger, cleaner, detail: {} });
  downloadFile(blob, filename);
  return { blob, filename };
}
