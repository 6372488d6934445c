import { type AttendeeStatus, type Event, RecurrenceRange, type Time, type UID } from '@quillon/calendar-api';
import { addDays, addHours } from 'date-fns';
import { isEqual } from 'es-toolkit';
import { eventKey } from '../common/graphql/eventKey';
import { createTestWorld, type GraphQLRequest } from './testWorld';

/** An occurrence of the series, as stored on the server. */
interface Occurrence {
  /** The original day of the occurrence, which remains its name when it is moved. */
  name: string;
  uid: UID;
  recurrenceID: Time | null;
  calendar: { uid: UID };
  title: string;
  from: Time;
  to: Time;
  status: AttendeeStatus;
}

export type ResponseKind =
  'comes at once' | 'comes late' | 'is lost' | 'is an error' | 'never comes: the request was lost';

/** A change that the user wants to make to an event. */
export interface UserEdit {
  /** Identifies the change in its requests: as the title in a save, as the comment in a deletion. */
  mark: string;
  /** The name of the open event. */
  opened: string;
  range: RecurrenceRange;
  /** If null, the event is to be deleted. */
  change: Partial<Occurrence> | null;
  /** Only for a new recurrence rule: other values in the form, which may be saved along with it. */
  shown?: Partial<Occurrence>;
  /** How the server responds to the first request. Repeated requests get their response immediately. */
  responseKind: ResponseKind;
  isSent?: boolean;
  /** The number of requests that have changed something on the server. */
  done: number;
}

const start = new Date(2026, 9, 23, 10);
/** Contains the whole series, even after it was moved. */
export const wholeRange = { from: addDays(start, -30), to: addDays(start, 90) };

const LIST = `query ($from: Time!, $to: Time!) {
  events(from: $from, to: $to, buildVirtual: true) {
    uid recurrenceID calendar { uid } title from to status
  }
}`;

/** Creates a series. One occurrence gets its own title, one its own title and time, and one is deleted. */
const SET_UP = `mutation (
  $series: EventInput!, $third: EventURI!, $fifth: EventURI!, $change: UpdateEventInput!, $sixth: DeleteEventInput!
) {
  createCalendar(calendar: { uid: "SPORT", title: "Спорт", color: "#9EDBFF" }) { uid }
  createEvent(event: $series) { uid }
  third: updateEvent(uri: $third, recurrenceRange: ONE, event: { title: "С директором" }) { uid }
  fifth: updateEvent(uri: $fifth, recurrenceRange: ONE, event: $change) { uid }
  deleteEvent(event: $sixth) { uid }
}`;

/** Returns the key of an occurrence without its calendar, because a whole series can move to another one. */
const getKeyWithoutCalendar = ({ uid, recurrenceID }: Occurrence) => eventKey({ uid, recurrenceID });

const formatDay = (time: Time) => new Date(time).toLocaleDateString('ru', { day: 'numeric', month: 'long' });

export const stringifyEvent = (name: string, { title, from }: { title: string; from: Time | Date }): string =>
  `${name}: «${title}», ${new Date(from).toLocaleString('ru')}`;

/** Returns the name of the occurrence that the client shows as this event. */
export const getOccurrenceName = (event: Event): string => event.customProps?.MLPhone ?? 'nothing';

/**
 * Creates a client, and a server with a daily series. Each occurrence has a name, which is added to the responses, so a
 * test knows which one the client shows, whatever key the client uses for it. Each change is compared with the wanted
 * one, and differences are added to `faults`.
 */
export async function createSeriesWorld() {
  const world = createTestWorld({ set: 'empty', now: start });
  const { execute } = world.server;
  const runQuery = async (query: string, variables = {}) => {
    const { body } = await execute({ query, variables });
    if (body.errors) throw new Error(body.errors.map(({ message }) => message).join('\n'));
    return body.data as never;
  };
  const list = async (): Promise<Occurrence[]> => {
    const { events }: { events: Occurrence[] } = await runQuery(LIST, wholeRange);
    return events.sort((one, other) => String(one.recurrenceID).localeCompare(String(other.recurrenceID)));
  };

  const { calendars }: { calendars: { uid: UID }[] } = await runQuery('{ calendars { uid } }');
  const calendar = calendars[0]!.uid;
  // Unique, because the client may remember events as long as the page lives, and a test page creates many worlds.
  const uid = crypto.randomUUID();
  const on = (day: number) => ({ uid, calendar, recurrenceID: addDays(start, day) });
  const lunch = addHours(addDays(start, 4), 2);
  await runQuery(SET_UP, {
    series: {
      uid,
      calendar,
      title: 'Планёрка',
      from: start,
      to: addHours(start, 1),
      fullDay: false,
      recurrence: { freq: 'DAILY', count: 8 },
    },
    third: on(2),
    fifth: on(4),
    change: { title: 'После обеда', from: lunch, to: addHours(lunch, 2) },
    sixth: { ...on(5), recurrenceRange: RecurrenceRange.ONE },
  });

  let occurrences = (await list()).map((item) => ({ ...item, name: formatDay(item.from) }));
  const faults: string[] = [];
  const edits: UserEdit[] = [];
  /** Changed or deleted occurrences: their previous key, whether they have lost it, and the edit that caused this. */
  const changes: { name: string; key: string; isKeyLost: boolean; edit: UserEdit }[] = [];
  const network = {
    /** How the server responds to requests for lists. */
    lists: 'comes at once' as ResponseKind,
    /** Functions that deliver the late responses. */
    late: [] as (() => void)[],
    /** Counts requests and responses. */
    traffic: 0,
  };
  let queue: Promise<unknown> = Promise.resolve();

  const find = (name: string) => occurrences.find((item) => item.name === name);

  /**
   * Gives the occurrences after a save the names that they had before. A save can change their keys and split the
   * series, but keeps their order. If the opened occurrence gets a new rule, each later one keeps a name only if there
   * was an occurrence with the same `recurrenceID` before.
   */
  function assignNames(after: Occurrence[], { mark, opened, change, shown, range }: UserEdit): Occurrence[] {
    const names = new Map(occurrences.map((item) => [getKeyWithoutCalendar(item), item.name]));
    if (change?.title) {
      const split = after.find(({ uid }) => !occurrences.some((old) => old.uid === uid));
      const uids = [find(opened)?.uid, split?.uid];
      const pick = (items: Occurrence[]) => uids.flatMap((uid) => items.filter((item) => item.uid === uid));
      const before = pick(occurrences).map(({ name }) => name);
      const first = range === RecurrenceRange.ALL ? before.indexOf(opened) : 0;
      const keptNames = shown ? before.slice(first, before.indexOf(opened) + 1) : before;
      for (const [index, item] of pick(after).entries()) {
        const old = pick(occurrences).find(({ recurrenceID }) => recurrenceID === item.recurrenceID);
        names.set(
          getKeyWithoutCalendar(item),
          keptNames[index] ?? old?.name ?? `${formatDay(item.from)} since ${mark}`,
        );
      }
    }
    return after.map((item) => ({ ...item, name: names.get(getKeyWithoutCalendar(item)) ?? 'nothing' }));
  }

  /** Checks that the opened occurrence has changed as wanted, and that occurrences outside the range are unchanged. */
  function check({ mark, opened, range, change, shown }: UserEdit, before: Occurrence[]): void {
    const event = before.find(({ name }) => name === opened);
    // An occurrence that no longer exists can still be used to delete its series.
    if (!event && !change && range === RecurrenceRange.ALL) return;
    const series = before.filter(({ uid }) => uid === event?.uid);
    const index = event ? series.indexOf(event) : series.length;
    const first = range === RecurrenceRange.ALL ? 0 : index;
    const affected = series.slice(first, range === RecurrenceRange.ONE ? index + 1 : undefined);
    for (const old of before) {
      const isInRange = affected.includes(old);
      // The server decides how a change affects the other occurrences in the range.
      if (isInRange && change && old !== event) continue;
      const show = (item: Occurrence | null = null) =>
        item
          ? `«${item.title}» ${item.from} – ${item.to} ${old === event ? item.calendar.uid : item.status}`
          : 'nothing';
      const actual = show(find(old.name));
      const expected = show(isInRange ? change && { ...old, ...change } : old);
      const isAsShown = isInRange && shown && actual === show({ ...old, ...shown, ...change });
      if (actual !== expected && !isAsShown) {
        faults.push(`${old.name} is ${actual} after ${mark}, expected ${expected}`);
      }
    }
  }

  async function processRequest(request: GraphQLRequest, edit: UserEdit | undefined) {
    const response = await execute(request);
    if (edit) {
      const before = occurrences;
      occurrences = assignNames(await list(), edit);
      for (const old of before) {
        const now = find(old.name);
        const isKeyLost = !now || eventKey(now) !== eventKey(old);
        if (!isEqual(now, old)) changes.push({ name: old.name, key: eventKey(old), isKeyLost, edit });
      }
      if (!isEqual(before, occurrences)) {
        edit.done += 1;
        check(edit, before);
      }
    }
    const { events = [], event } = (response.body.data ?? {}) as {
      events?: Occurrence[];
      event?: Occurrence;
    };
    for (const item of event ? [event] : events) {
      const occurrence = occurrences.find(
        (other) => getKeyWithoutCalendar(other) === getKeyWithoutCalendar(item),
      );
      Object.assign(item, { customProps: { MLPhone: occurrence?.name ?? null } });
    }
    return response;
  }

  function findEdit({ operationName, query, variables }: GraphQLRequest): UserEdit | undefined {
    if (!query.trimStart().startsWith('mutation')) return undefined;
    const text = JSON.stringify(variables);
    const isOfKind = ({ change }: UserEdit) => (operationName === 'DeleteEvent' ? !change : change?.status);
    const edit = edits.find(({ mark }) => text.includes(mark)) ?? edits.findLast(isOfKind);
    if (!edit) faults.push(`Unexpected ${operationName}: ${text}`);
    return edit;
  }

  world.server.execute = async (input) => {
    const request = input as GraphQLRequest;
    const edit = findEdit(request);
    const first = edit?.isSent ? 'comes at once' : edit?.responseKind;
    const responseKind = first ?? (request.operationName === 'FetchEvents' ? network.lists : 'comes at once');
    if (edit) edit.isSent = true;
    network.traffic += 1;
    if (responseKind === 'never comes: the request was lost') throw new Error('Network Error');
    if (responseKind === 'is an error')
      return { status: 200, body: { errors: [{ message: 'no' }], data: null } };
    const result = queue.then(() => processRequest(request, edit));
    queue = result.catch(() => {});
    await result;
    if (responseKind === 'comes late') await new Promise<void>((resolve) => network.late.push(resolve));
    if (responseKind === 'is lost') throw new Error('Network Error');
    network.traffic += 1;
    return result;
  };

  return {
    ...world,
    network,
    edits,
    faults,
    find,
    getOccurrences: () => occurrences,
    /** Returns the last edit that has changed an occurrence. */
    findLastEdit: (name: string) => changes.findLast((change) => change.name === name)?.edit,
    /**
     * Returns a function that tells if the event was deleted, or got another key when another event was changed, since
     * the client has loaded it.
     */
    watch(event: Event): () => boolean {
      const [name, key, now] = [getOccurrenceName(event), eventKey(event), find(getOccurrenceName(event))];
      const hasLostKey = (item: (typeof changes)[number]) =>
        item.name === name && item.isKeyLost && item.key === key;
      const firstChangeIndex =
        now && eventKey(now) === key ? changes.length : Math.max(changes.findLastIndex(hasLostKey), 0);
      return () =>
        changes
          .slice(firstChangeIndex)
          .some(
            (item) =>
              item.name === name && item.isKeyLost && (item.edit.opened !== name || !item.edit.change),
          );
    },
  };
}
