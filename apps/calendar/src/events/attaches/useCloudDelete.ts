import { CloudListMutation, DeleteCloudPathMutation, type EventAttach } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { cloudPaths } from './cloudPaths';
import { useRestMutation } from './useRestMutation';

/** Deletes files from the calendar's folder in the cloud. Errors are ignored. */
export function useCloudDelete() {
  const list = useRestMutation(CloudListMutation);
  const remove = useRestMutation(DeleteCloudPathMutation);

  const deletePath = useCallback(
    async (name: string): Promise<void> => {
      await remove(cloudPaths.remove(name)).catch(() => {});
    },
    [remove],
  );

  /**
   * Deletes only files with the attachment's link. In a shared calendar, attachments may belong to a colleague, while
   * the user has different files with the same names.
   */
  const deleteAttaches = useCallback(
    async (attaches: readonly EventAttach[]): Promise<void> => {
      const deleteOwn = async ({ filename, url }: EventAttach) => {
        const response = await list(cloudPaths.file(filename)).catch(() => undefined);
        if (response?.getCloudList?.link?.url === url) await deletePath(filename);
      };
      await Promise.all(attaches.map(deleteOwn));
    },
    [list, deletePath],
  );

  return { deletePath, deleteAttaches };
}
