import { type EventAttach, RecurrenceRange } from '@quillon/calendar-api';
import { differenceBy } from 'es-toolkit';
import { useCallback } from 'react';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';
import { useCloudDelete } from './useCloudDelete';

/** Returns a function that deletes files from the cloud after a save has removed them from an event. */
export function useDeleteRemovedAttaches() {
  const { deleteAttaches } = useCloudDelete();
  return useCallback(
    (
      { uri, recurrenceRange }: Pick<EventUpdate, 'uri' | 'recurrenceRange'>,
      before: readonly EventAttach[],
      after: readonly EventAttach[],
    ) => {
      // Other occurrences of the series still link to these files.
      if (uri.recurrenceID && recurrenceRange !== RecurrenceRange.ALL) return;
      deleteAttaches(differenceBy(before, after, ({ url }) => url));
    },
    [deleteAttaches],
  );
}
