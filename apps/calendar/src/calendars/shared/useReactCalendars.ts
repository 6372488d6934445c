import { type CalendarReaction, CalendarsQuery, gql, type UID } from '@quillon/calendar-api';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { useCalendarMutation } from '../../hooks/calendars/useCalendarMutation';

interface CalendarsReaction {
  calendars: ReadonlySet<UID>;
  status: CalendarReaction;
}

/** Builds one mutation for all calendars. Uids are only passed as variables, never in the text of the mutation. */
function getReactMutation(count: number) {
  const aliases = Array.from({ length: count }, (_item, index) => `reactCalendar${index}`);
  const declarations = ['$status: CalendarReaction!', ...aliases.map((alias) => `$${alias}Uid: UID!`)];
  const fields = aliases.map(
    (alias) => `${alias}: reactCalendar(input: { uid: $${alias}Uid, status: $status }) { uid }`,
  );
  return gql<Record<string, unknown>, Record<string, string>>(
    `mutation (${declarations.join(', ')}) {\n${fields.join(',\n')}\n}`,
  );
}

/**
 * Returns a function that accepts or declines calendars that others share with the user, and waits until the list is
 * refetched. If the server rejects the change for some of them, the list shows it.
 */
export function useReactCalendars() {
  const { mutate } = useCalendarMutation({ refetchQueries: [CalendarsQuery] });

  return async ({ calendars, status }: CalendarsReaction): Promise<void> => {
    const uids = [...calendars].map((uid, index) => [`reactCalendar${index}Uid`, uid]);
    const { data, error } = await mutate({
      mutation: getReactMutation(calendars.size),
      variables: { status, ...Object.fromEntries(uids) },
      errorPolicy: 'all',
    });
    if (!data) throw error;
    // Shows the events of accepted calendars on the page behind the list immediately.
    reloadEvents();
  };
}
