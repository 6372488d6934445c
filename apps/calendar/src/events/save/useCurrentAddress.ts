import { useApolloClient } from '@apollo/client/react';
import type { EventURI } from '@quillon/calendar-api';
import { useMemo } from 'react';
import { followFromNow } from '../../hooks/events/eventMoves';
import { settleSave } from './useUpdateEvent';

/** Tells where a shown event is to be found now: a save may have moved it since it was shown, or be doing so. */
export function useCurrentAddress({ uid, calendar, recurrenceID }: EventURI): () => Promise<EventURI> {
  const client = useApolloClient();
  const follow = useMemo(followFromNow, [uid, calendar, recurrenceID]);
  return async () => {
    await settleSave(client, uid);
    return follow({ uid, calendar, recurrenceID });
  };
}
