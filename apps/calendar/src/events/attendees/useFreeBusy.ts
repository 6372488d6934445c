import { useApolloClient } from '@apollo/client/react';
import { FreebusyQuery, type UID } from '@quillon/calendar-api';
import { addDays, startOfDay } from 'date-fns';
import { difference, union } from 'es-toolkit';
import { useMemo, useRef, useState } from 'react';
import { getGraphQLErrors } from '../../common/graphql/errors';
import type { AttendeeFreeBusy } from '../../helpers/attendees/actions';
import { isSameEmail } from '../../helpers/attendees/isSameEmail';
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
  /** E-mails whose busy times couldn't be fetched. Some may have been removed from the list since then. */
  failedEmails: readonly string[];
}

const EMPTY_STATE: FreeBusyState = { data: [], loading: false, failedEmails: [] };

/** Returns the e-mails to retry. Excludes GraphQL errors: the server may never know calendars of external attendees. */
const getEmailsToRetry = (failedEmails: readonly string[], emails: readonly string[], error: unknown) =>
  getGraphQLErrors(error).length > 0 ? difference(failedEmails, emails) : union(failedEmails, emails);

/** Merges two lists. If both contain an e-mail, the later response wins. */
const merge = (earlier: readonly AttendeeFreeBusy[], later: readonly AttendeeFreeBusy[]) => [
  ...earlier.filter(({ email }) => !later.some((item) => item.email === email)),
  ...later,
];

/** Fetches the times at which people are busy. The returned functions are stable. */
export function useFreeBusy() {
  const client = useApolloClient();
  const [state, setState] = useState(EMPTY_STATE);
  /** E-mails added since the current list was requested. Each list has its own set, which identifies late responses. */
  const latestAddedEmails = useRef(new Set<string>());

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
      return data!.freebusy.map(freeBusyDecoder).map(({ email, freebusy }) => ({
        // The server may write an address from the address book in lower case.
        email: emails.includes(email)
          ? email
          : (emails.find((requested) => isSameEmail(requested, email)) ?? email),
        freebusy: freebusy.map(dateIntervalEncoder),
      }));
    };

    return {
      /** Loads a new list. */
      loadAll({ emails, ...options }: LoadOptions & { emails: readonly string[] }): void {
        const added = new Set<string>();
        latestAddedEmails.current = added;
        setState((state) => ({ ...state, loading: true }));
        load(emails, options).then(
          (response) => {
            if (added !== latestAddedEmails.current) return;
            // Responses for single e-mails may arrive before the whole list.
            const isAdded = ({ email }: AttendeeFreeBusy) => added.has(email);
            setState(({ data, failedEmails }) => ({
              data: merge(response, data.filter(isAdded)),
              loading: false,
              failedEmails: difference(failedEmails, emails),
            }));
          },
          (error) => {
            if (added !== latestAddedEmails.current) return;
            setState(({ data, failedEmails }) => ({
              data,
              loading: false,
              failedEmails: getEmailsToRetry(failedEmails, emails, error),
            }));
          },
        );
      },

      /** Loads the busy times of one person and adds them to the list, or replaces them there. */
      loadOne({ email, ...options }: LoadOptions & { email: string }): void {
        const added = latestAddedEmails.current;
        load([email], options).then(
          (response) => {
            if (added !== latestAddedEmails.current) return;
            added.add(email);
            setState(({ data, loading, failedEmails }) => ({
              data: merge(data, response),
              loading,
              failedEmails: difference(failedEmails, [email]),
            }));
          },
          (error) => {
            if (added !== latestAddedEmails.current) return;
            setState((state) => ({
              ...state,
              failedEmails: getEmailsToRetry(state.failedEmails, [email], error),
            }));
          },
        );
      },

      removeOne(email: string): void {
        setState((state) => ({ ...state, data: state.data.filter((item) => item.email !== email) }));
      },

      clearAll(): void {
        latestAddedEmails.current = new Set();
        setState(EMPTY_STATE);
      },
    };
  }, [client]);

  return { ...state, ...operations, getSuggests };
}
