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
  /** Absent: two weeks from the day of `from`. */
  to?: Date;
  /** The event that makes nobody busy. */
  excludeId?: UID;
  excludeRecurrenceDate?: string;
}

interface FreeBusyState {
  data: readonly AttendeeFreeBusy[];
  /** The list is being replaced: what it holds can be of another time. */
  loading: boolean;
  /** About whom the server could not be asked. They may have been removed since then. */
  missing: readonly string[];
}

const NOTHING: FreeBusyState = { data: [], loading: false, missing: [] };

/** A refusal would come again: the calendars of guests from elsewhere may be unknown for good. */
const noteFailure = (missing: readonly string[], emails: readonly string[], error: unknown) =>
  getGraphQLErrors(error).length > 0 ? difference(missing, emails) : union(missing, emails);

/** Both lists in one; the later answer counts. */
const merge = (earlier: readonly AttendeeFreeBusy[], later: readonly AttendeeFreeBusy[]) => [
  ...earlier.filter(({ email }) => !later.some((item) => item.email === email)),
  ...later,
];

/** When people are busy. All functions stay the same for the component's whole life. */
export function useFreeBusy() {
  const client = useApolloClient();
  const [state, setState] = useState(NOTHING);
  /** Who was added since the present list was asked for. Each list has its own record: it tells the late answers apart. */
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
      // The texts become dates once: they are compared with every slot and at every change.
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
            // Answers for single people can come before the whole list.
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

      /** Adds somebody to the list, or replaces what it holds of them. */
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
