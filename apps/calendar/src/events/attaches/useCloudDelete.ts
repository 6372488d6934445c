import { CloudListMutation, DeleteCloudPathMutation, type EventAttach } from '@quillon/calendar-api';
import { useCallback } from 'react';
import { cloudPaths } from './cloudPaths';
import { useRestMutation } from './useRestMutation';

/** Deletes files from the calendar's folder of the cloud. One that can't be deleted stays, and nobody minds. */
export function useCloudDelete() {
  const list = useRestMutation(CloudListMutation);
  const remove = useRestMutation(DeleteCloudPathMutation);

  const deletePath = useCallback(
    async (name: string): Promise<void> => {
      await remove(cloudPaths.remove(name)).catch(() => {});
    },
    [remove],
  );

  /** In a shared calendar the files may be a colleague's, and the user's own files of the same names are other ones. */
  const deleteAttaches = useCallback(
    async (attaches: readonly EventAttach[]): Promise<void> => {
      const deleteOwn = async ({ filename, url }: EventAttach) => {
        const answer = await list(cloudPaths.file(filename)).catch(() => undefined);
        if (answer?.getCloudList?.link?.url === url) await deletePath(filename);
      };
      await Promise.all(attaches.map(deleteOwn));
    },
    [list, deletePath],
  );

  return { deletePath, deleteAttaches };
}
