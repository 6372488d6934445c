import type { EventAttach } from '@quillon/calendar-api';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useVantrel } from '../../hooks/useVantrel';
import { useLatest } from '../../utils/useLatest';
import { getErrorType } from './attachErrors';
import { type CloudAttachEntry, hasUnattached, makeEntry, toEventAttaches } from './CloudAttachEntry';
import { getFileExtension } from './cloudFileNames';
import { planUploads, type Upload } from './planUploads';
import { useCloudDelete } from './useCloudDelete';
import { useCloudUpload } from './useCloudUpload';

type Entries = readonly CloudAttachEntry[];

export interface AttachesState {
  /** The event's files. Only used as the initial list: later changes are ignored. */
  attaches: readonly EventAttach[];
  /** The event's files as saved on the server. */
  savedAttaches: readonly EventAttach[];
  onChanged: (attaches: EventAttach[]) => void;
  /** Called with whether any listed file is still loading or couldn't be attached. */
  onUnattachedChanged: (hasUnattached: boolean) => void;
}

/** Files that the user picked together and that are already listed, but not uploaded yet. */
export interface PickedFiles {
  /** Whether the list still contains any of these files that has to be uploaded. */
  hasPendingUploads: () => boolean;
  upload: () => void;
  /** Removes the files from the list. */
  drop: () => void;
}

/**
 * Manages the form's list of files. Added files are uploaded to the cloud, and deleted from it if they are removed
 * before the event is saved.
 */
export function useAttachEntries({ attaches, ...state }: AttachesState) {
  const logger = useVantrel();
  const { createFile, publishFile } = useCloudUpload();
  const { deletePath } = useCloudDelete();
  const latest = useLatest(state);
  const [entries, setEntries] = useState<Entries>(() =>
    attaches.map(({ filename, size, url }) => makeEntry({ name: filename, size, url })),
  );
  /** The latest entries, updated before the next render because several uploads may finish at once. */
  const current = useRef(entries);
  const runningUploads = useRef(new Map<number, AbortController>());

  const change = useCallback(
    (next: Entries) => {
      current.current = next;
      setEntries(next);
      latest.current.onChanged(toEventAttaches(next));
      latest.current.onUnattachedChanged(hasUnattached(next));
    },
    [latest],
  );

  // Aborts the running uploads when the form is closed.
  useEffect(
    () => () => {
      for (const controller of runningUploads.current.values()) controller.abort();
      runningUploads.current.clear();
      latest.current.onUnattachedChanged(false);
    },
    [latest],
  );

  const upload = useCallback(
    async ({ entry: { id, name }, file }: Upload): Promise<void> => {
      const controller = new AbortController();
      runningUploads.current.set(id, controller);
      const update = (part: Partial<CloudAttachEntry>) =>
        change(current.current.map((entry) => (entry.id === id ? { ...entry, ...part } : entry)));
      try {
        const cloudName = await createFile(file, name, controller.signal);
        if (!runningUploads.current.has(id)) return void deletePath(cloudName);
        update({ name: cloudName, isUploaded: true });
        const url = await publishFile(cloudName);
        if (!runningUploads.current.has(id)) return;
        logger.send('calendar_attach_upload_web', { i: getFileExtension(cloudName) ?? '' });
        update({ url, isLoading: false });
      } catch (failure) {
        if (runningUploads.current.has(id)) update({ isLoading: false, error: getErrorType(failure) });
      } finally {
        runningUploads.current.delete(id);
      }
    },
    [change, createFile, publishFile, deletePath, logger],
  );

  /** Adds picked files to the list immediately. The caller decides when to upload them. */
  const add = useCallback(
    (files: readonly File[]): PickedFiles => {
      const { uploads, overSized } = planUploads(current.current, files);
      const picked = [...uploads.map(({ entry }) => entry), ...overSized];
      change([...current.current, ...picked]);
      const getPendingUploads = () => uploads.filter(({ entry }) => current.current.includes(entry));
      return {
        hasPendingUploads: () => getPendingUploads().length > 0,
        upload: () => getPendingUploads().forEach(upload),
        drop: () => change(current.current.filter((entry) => !picked.includes(entry))),
      };
    },
    [change, upload],
  );

  const remove = useCallback(
    ({ id, name, url, isUploaded }: CloudAttachEntry) => {
      runningUploads.current.get(id)?.abort();
      runningUploads.current.delete(id);
      // The saved event links to its files until it is saved without them.
      const isSaved = latest.current.savedAttaches.some((saved) => saved.url === url);
      if (isUploaded && !isSaved) deletePath(name);
      change(current.current.filter((entry) => entry.id !== id));
    },
    [change, deletePath, latest],
  );

  return { entries, add, remove };
}
