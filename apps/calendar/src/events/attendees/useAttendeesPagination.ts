/*
 * Fetches attendees of the open event in pages and stores them in the form's initial state. The
 * initial and the final load both go through `loadPage`, which reports progress through the
 * loading status kept in the form state, from which `loading` and `error` are derived.
 * `loadMoreAttendees` bypasses this: it hands the fetched result to its caller and changes neither
 * the form nor the status.
 */
import { useApolloClient } from '@apollo/client/react';
import type { FetchAttendeesEventVariables } from '@quillon/calendar-api';
import { features } from 'feature-registry';
import { useMemo } from 'react';
import { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import { mapToFormAttendees } from '../../helpers/eventForm/formStateBuilders';
import { useVantrel } from '../../hooks/useVantrel';
import { useCommonServices } from '../../services/container';
import { useLatest } from '../../utils/useLatest';
import { useEventFormState } from '../state/EventFormStateProvider';
import { fetchAttendees } from './fetchAttendees';

const FIRST_PAGE_SIZE = 100;
const FINAL_PAGE_SIZE = 1000;

const { ERROR, LOADED, NEED_LOAD, PROCESS } = AttendeesLoadingStatus;

interface Page {
  size: number;
  /** Whether this is the last page to load, even if there are more attendees. */
  isFinal?: boolean;
  /** The attendee after whom the page starts. */
  cursor?: string;
}

/** Loads the remaining attendees of an open event into the form's initial state. The returned functions are stable. */
export function useAttendeesPagination() {
  const client = useApolloClient();
  const form = useEventFormState();
  // The operations are memoised on `client` alone, so they must read the form, logger and avatar
  // address through `latest.current`. Captured directly, these would stay as they were when the
  // operations were created.
  const latest = useLatest({
    form,
    logger: useVantrel(),
    avatarUrl: useCommonServices().commonServices?.attendeeAvatarUrl,
  });

  const operations = useMemo(() => {
    async function loadPage({ size, isFinal, cursor }: Page): Promise<void> {
      const { initialFormState, setAttendeesLoadingStatus, setInitialFormState } = latest.current.form;
      // Also replaces an earlier `ERROR`, so `error` becomes false as soon as a retry starts.
      setAttendeesLoadingStatus(PROCESS);
      try {
        const connection = await fetchAttendees(client, {
          eventUID: initialFormState.uid,
          calendarUID: initialFormState.calendar.uid,
          firstAttendees: size,
          cursor,
        });
        if (!connection) return;
        const { hasNextPage } = connection.pageInfo;
        // After 100 of 250 attendees the status is `NEED_LOAD`, but a final page gives `LOADED`
        // regardless of `hasNextPage`. The server's answer is still kept in `hasMoreAttendees`.
        setAttendeesLoadingStatus(hasNextPage && !isFinal ? NEED_LOAD : LOADED);
        // The updater form works on the state at this moment, which may have changed during the
        // request. A page without a cursor starts from the beginning, so it replaces the list
        // instead of duplicating its attendees.
        setInitialFormState((state) => {
          const page = mapToFormAttendees(connection, state.organizer.email, latest.current.avatarUrl);
          return {
            ...state,
            attendees: cursor ? [...state.attendees, ...page] : page,
            hasMoreAttendees: hasNextPage,
          };
        });
      } catch {
        // The callers don't await `loadPage`, so a failure is turned into a status here. Attendees
        // loaded earlier stay in the form.
        latest.current.logger.send(['attendees', 'fetch', 'failed']);
        setAttendeesLoadingStatus(ERROR);
      }
    }

    return {
      loadMoreAttendees: (variables: FetchAttendeesEventVariables) => fetchAttendees(client, variables),

      initiallyLoadAttendees(): void {
        const { initialFormState, setAttendeesLoadingStatus } = latest.current.form;
        if (initialFormState.hasMoreAttendees && features.getAsBoolean('attendees-pagination')) {
          loadPage({ size: FIRST_PAGE_SIZE });
        } else {
          setAttendeesLoadingStatus(LOADED);
        }
      },

      finallyLoadAttendees(): void {
        const { attendeesLoadingStatus, initialFormState } = latest.current.form;
        const cursor =
          attendeesLoadingStatus === LOADED ? initialFormState.attendees.at(-1)?.cursor : undefined;
        loadPage({ size: FINAL_PAGE_SIZE, isFinal: true, cursor });
      },
    };
  }, [client]);

  const { attendeesLoadingStatus } = form;
  return {
    loading: attendeesLoadingStatus === PROCESS,
    error: attendeesLoadingStatus === ERROR,
    attendeesLoadingStatus,
    ...operations,
  };
}
