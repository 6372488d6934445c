import { type EventAttach, RecurrenceRange } from '@quillon/calendar-api';
import { differenceBy } from 'es-toolkit';
import { useCallback } from 'react';
import type { EventUpdate } from '../../hooks/events/buildEventUpdate';
import { useCloudDelete } from './useCloudDelete';

/** Frees the cloud of the files that an event has lost in a save. */
export function useDeleteRemovedAttaches() {
  const { deleteAttaches } = useCloudDelete();
  return useCallback(
    (
      { uri, recurrenceRange }: Pick<EventUpdate, 'uri' | 'recurrenceRange'>,
      before: readonly EventAttach[],
      after: readonly EventAttach[],
    ) => {
      // The other occurrences of a series still link to them.
      if (uri.recurrenceID && recurrenceRange !== RecurrenceRange.ALL) return;
      deleteAttaches(differenceBy(before, after, ({ url }) => url));
    },
    [deleteAttaches],
  );
}
