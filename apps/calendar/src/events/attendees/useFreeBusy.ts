import { useApolloClient } from '@apollo/client/react';
import { FreebusyQuery, type UID } from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { difference, union } from 'es-toolkit';
import { useMemo, useRef, useState } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import type { AttendeeFreeBusy } from '../../helpers/attendees/actions';
import { totalDaysSearchLimit } from '../../helpers/freeBusy/constants';
import { getSuggests } from '../../helpers/freeBusy/getSuggests';
import { dateIntervalEncoder, freeBusyDecoder } from '../../helpers/freeBusy/intervals';

interface LoadOptions {
  from: Date;
  /** Defaults to two weeks after the start of the day of `from`. */
  to?: Date;
  /** The event to exclude from the busy times. */
  excludeId?: UID;
  excludeRecurrenceDate?: string;
}

interface FreeBusyState {
  data: readonly AttendeeFreeBusy[];
  /** Whether the list is being replaced. `data` may then still be for another date range. */
  loading: boolean;
  /** Emails whose busy times couldn't be fetched. Some may have been removed from the list since then. */
  missing: readonly string[];
}

const NOTHING: FreeBusyState = { data: [], loading: false, missing: [] };

/** Returns the emails to retry. Excludes GraphQL errors: the server may never know calendars of external attendees. */
const noteFailure = (missing: readonly string[], emails: readonly string[], error: unknown) =>
  getGraphQLErrors(error).length > 0 ? difference(missing, emails) : union(missing, emails);

/** Merges two lists. If both contain an email, the later response wins. */
const merge = (earlier: readonly AttendeeFreeBusy[], later: readonly AttendeeFreeBusy[]) => [
  ...earlier.filter(({ email }) => !later.some((item) => item.email === email)),
  ...later,
];

/** Fetches the times at which people are busy. The returned functions are stable. */
export function useFreeBusy() {
  const client = useApolloClient();
  const [state, setState] = useState(NOTHING);
  /** Emails added since the current list was requested. Each list has its own set, which identifies late responses. */
  const latestList = useRef(new Set<string>());

  const operations = useMemo(() => {
    const load = async (emails: readonly string[], options: LoadOptions): Promise<AttendeeFreeBusy[]> => {
      const from = startOfDay(options.from);
      const to = options.to ?? addDays(from, totalDaysSearchLimit);
      const { data } = await client.query({
        query: FreebusyQuery,
        fetchPolicy: 'network-only',
        variables: {
          from: from.toISOString(),
          to: to.toISOString(),
          forUsers: [...emails],
          excludeUID: options.excludeId || undefined,
          excludeRecurrenceDate: options.excludeRecurrenceDate,
        },
      });
      // Parse the dates only once, because they are compared with every slot on every change.
      return data!.freebusy
        .map(freeBusyDecoder)
        .map(({ email, freebusy }) => ({ email, freebusy: freebusy.map(dateIntervalEncoder) }));
    };

    return {
      /** Loads a new list. */
      loadAll({ emails, ...options }: LoadOptions & { emails: readonly string[] }): void {
        const added = new Set<string>();
        latestList.current = added;
        setState((state) => ({ ...state, loading: true }));
        load(emails, options).then(
          (answer) => {
            if (added !== latestList.current) return;
            // Responses for single emails may arrive before the whole list.
            const isAdded = ({ email }: AttendeeFreeBusy) => added.has(email);
            setState(({ data, missing }) => ({
              data: merge(answer, data.filter(isAdded)),
              loading: false,
              missing: difference(missing, emails),
            }));
          },
          (error) => {
            if (added !== latestList.current) return;
            setState(({ data, missing }) => ({
              data,
              loading: false,
              missing: noteFailure(missing, emails, error),
            }));
          },
        );
      },

      /** Loads the busy times of one person and adds them to the list, or replaces them there. */
      loadOne({ email, ...options }: LoadOptions & { email: string }): void {
        const added = latestList.current;
        load([email], options).then(
          (answer) => {
            if (added !== latestList.current) return;
            added.add(email);
            setState(({ data, loading, missing }) => ({
              data: merge(data, answer),
              loading,
              missing: difference(missing, [email]),
            }));
          },
          (error) => {
            if (added !== latestList.current) return;
            setState((state) => ({ ...state, missing: noteFailure(state.missing, [email], error) }));
          },
        );
      },

      removeOne(email: string): void {
        setState((state) => ({ ...state, data: state.data.filter((item) => item.email !== email) }));
      },

      clearAll(): void {
        latestList.current = new Set();
        setState(NOTHING);
      },
    };
  }, [client]);

  return { ...state, ...operations, getSuggests };
}
