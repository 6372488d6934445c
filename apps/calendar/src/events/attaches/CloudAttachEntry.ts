import type { EventAttach } from '@quillon/calendar-api';

/** Why a file is not attached. */
export enum AttachErrorType {
  Virus = 0,
  OverSized = 1,
  NotEnoughSpace = 2,
  StorageNotAvailable = 3,
  NameTooLong = 4,
  /** Any other error, e.g. of the connection. */
  Unknown = 5,
}

/** A file in the form's list of attachments. */
export interface CloudAttachEntry {
  /** Stable, unlike `name`, which the cloud may change during the upload. */
  id: number;
  name: string;
  size: number;
  /** The public link; null until there is one. */
  url: string | null;
  /** Whether this form has uploaded the file, which is then stored in the cloud as `name`. */
  isUploaded: boolean;
  isLoading: boolean;
  error?: AttachErrorType;
}

let lastId = 0;

export const makeEntry = (entry: Pick<CloudAttachEntry, 'name' | 'size'> & Partial<CloudAttachEntry>) => ({
  url: null,
  isUploaded: false,
  isLoading: false,
  ...entry,
  id: ++lastId,
});

/** Returns the attachments to save with the event: files that have a link and no error. */
export const toEventAttaches = (entries: readonly CloudAttachEntry[]): EventAttach[] =>
  entries.flatMap(({ name, size, url, error }) =>
    url !== null && error === undefined ? [{ filename: name, size, url }] : [],
  );

/** Whether any listed file is still loading or couldn't be attached. */
export const hasUnattached = (entries: readonly CloudAttachEntry[]): boolean =>
  entries.some(({ isLoading, error }) => isLoading || error !== undefined);
