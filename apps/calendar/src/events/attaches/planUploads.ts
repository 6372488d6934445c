import { AttachErrorType, type CloudAttachEntry, makeEntry } from './CloudAttachEntry';
import { makeUniqueFileName, normalizeFileName } from './cloudFileNames';

/** The total size of an event's files must stay below this limit. In bytes. */
export const MAX_ATTACHES_SIZE = 2 * 1024 ** 3;

export interface Upload {
  entry: CloudAttachEntry;
  file: File;
}

/**
 * Splits picked files into those to upload and those that would exceed the size limit, given the files that are already
 * listed. Gives each file a unique name.
 */
export function planUploads(listed: readonly CloudAttachEntry[], files: readonly File[]) {
  const uploads: Upload[] = [];
  const overSized: CloudAttachEntry[] = [];
  const usedNames = new Set(listed.map(({ name }) => name));
  let total = listed.reduce((sum, { size }) => sum + size, 0);
  for (const file of files) {
    const name = makeUniqueFileName(normalizeFileName(file.name), usedNames);
    usedNames.add(name);
    const { size } = file;
    if (total + size >= MAX_ATTACHES_SIZE) {
      overSized.push(makeEntry({ name, size, error: AttachErrorType.OverSized }));
    } else {
      total += size;
      uploads.push({ file, entry: makeEntry({ name, size, isLoading: true }) });
    }
  }
  return { uploads, overSized };
}
