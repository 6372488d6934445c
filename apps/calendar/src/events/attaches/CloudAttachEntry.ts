import type { EventAttach } from '@quillon/calendar-api';

/** Why a file is not attached. */
export enum AttachErrorType {
  Virus = 0,
  OverSized = 1,
  NotEnoughSpace = 2,
  StorageNotAvailable = 3,
  NameTooLong = 4,
  /** The connection, most likely. */
  Unknown = 5,
}

/** A file as the form lists it. */
export interface CloudAttachEntry {
  /** Names change on the way into the cloud; this one stays. */
  id: number;
  name: string;
  size: number;
  /** The public link; null until there is one. */
  url: string | null;
  /** The file lies in the cloud under the entry's name, because this form has put it there. */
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

/** The files that the event really has. */
export const toEventAttaches = (entries: readonly CloudAttachEntry[]): EventAttach[] =>
  entries.flatMap(({ name, size, url, error }) =>
    url !== null && error === undefined ? [{ filename: name, size, url }] : [],
  );

/** Whether the list shows a file that the event doesn't have, or not yet. */
export const hasUnattached = (entries: readonly CloudAttachEntry[]): boolean =>
  entries.some(({ isLoading, error }) => isLoading || error !== undefined);
