import { type CalendarReaction, CalendarsQuery, gql, type UID } from '@quillon/calendar-api';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { useCalendarMutation } from '../../hooks/calendars/useCalendarMutation';

interface CalendarsReaction {
  calendars: ReadonlySet<UID>;
  status: CalendarReaction;
}

/** One request for all the calendars. Uids never stand in its text, only in variables. */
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
 * Accepts or declines calendars that others share with the user, and waits until the list is loaded anew. What the
 * server has refused for a single calendar shows there.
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
    // The page behind the list shows the events of an accepted calendar at once.
    reloadEvents();
  };
}
