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

export type Answer =
  'comes at once' | 'comes late' | 'is lost' | 'is a refusal' | 'never comes: the request was lost';

/** A change that the user wants to make to an event. */
export interface Wish {
  /** Identifies the requests of this change, which contain it as title or comment. */
  mark: string;
  /** The name of the open event. */
  opened: string;
  range: RecurrenceRange;
  /** If null, the event is to be deleted. */
  change: Partial<Occurrence> | null;
  /** Only for a new recurrence rule: other values in the form, which may be saved along with it. */
  shown?: Partial<Occurrence>;
  /** How the server responds to the first request. Repeated requests get their response immediately. */
  answer: Answer;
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
const toAddress = ({ uid, recurrenceID }: Occurrence) => eventKey({ uid, recurrenceID });

const toDay = (time: Time) => new Date(time).toLocaleDateString('ru', { day: 'numeric', month: 'long' });

export const showEvent = (name: string, { title, from }: { title: string; from: Time | Date }): string =>
  `${name}: «${title}», ${new Date(from).toLocaleString('ru')}`;

/** Returns the name of the occurrence that the client shows as this event. */
export const nameOf = (event: Event): string => event.customProps?.MLPhone ?? 'nothing';

/**
 * Creates a client, and a server with a daily series that tracks each occurrence. Responses include the names of the
 * occurrences, so a test knows which one the client shows, whatever key the client uses for it. Each change is compared
 * with the wanted one, and differences are added to `faults`.
 */
export async function createSeriesWorld() {
  const world = createTestWorld({ set: 'empty', now: start });
  const { execute } = world.server;
  const ask = async (query: string, variables = {}) => {
    const { body } = await execute({ query, variables });
    if (body.errors) throw new Error(body.errors.map(({ message }) => message).join('\n'));
    return body.data as never;
  };
  const list = async (): Promise<Occurrence[]> => {
    const { events }: { events: Occurrence[] } = await ask(LIST, wholeRange);
    return events.sort((one, other) => String(one.recurrenceID).localeCompare(String(other.recurrenceID)));
  };

  const { calendars }: { calendars: { uid: UID }[] } = await ask('{ calendars { uid } }');
  const calendar = calendars[0]!.uid;
  // Unique, because the client may remember events as long as the page lives, and a test page creates many worlds.
  const uid = crypto.randomUUID();
  const on = (day: number) => ({ uid, calendar, recurrenceID: addDays(start, day) });
  const lunch = addHours(addDays(start, 4), 2);
  await ask(SET_UP, {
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

  let occurrences = (await list()).map((item) => ({ ...item, name: toDay(item.from) }));
  const faults: string[] = [];
  const wishes: Wish[] = [];
  /** Changed or deleted occurrences: their previous key, whether they have lost it, and the wish that caused this. */
  const changes: { name: string; key: string; isMoved: boolean; wish: Wish }[] = [];
  const network = {
    /** How the server responds to requests for lists. */
    lists: 'comes at once' as Answer,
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
  function nameAll(after: Occurrence[], { mark, opened, change, shown, range }: Wish): Occurrence[] {
    const names = new Map(occurrences.map((item) => [toAddress(item), item.name]));
    if (change?.title) {
      const split = after.find(({ uid }) => !occurrences.some((old) => old.uid === uid));
      const uids = [find(opened)?.uid, split?.uid];
      const pick = (items: Occurrence[]) => uids.flatMap((uid) => items.filter((item) => item.uid === uid));
      const before = pick(occurrences).map(({ name }) => name);
      const first = range === RecurrenceRange.ALL ? before.indexOf(opened) : 0;
      const kept = shown ? before.slice(first, before.indexOf(opened) + 1) : before;
      for (const [index, item] of pick(after).entries()) {
        const old = pick(occurrences).find(({ recurrenceID }) => recurrenceID === item.recurrenceID);
        names.set(toAddress(item), kept[index] ?? old?.name ?? `${toDay(item.from)} since ${mark}`);
      }
    }
    return after.map((item) => ({ ...item, name: names.get(toAddress(item)) ?? 'nothing' }));
  }

  /** Checks that the opened occurrence has changed as wanted, and that occurrences outside the range are unchanged. */
  function check({ mark, opened, range, change, shown }: Wish, before: Occurrence[]): void {
    const event = before.find(({ name }) => name === opened);
    // An occurrence that no longer exists can still be used to delete its series.
    if (!event && !change && range === RecurrenceRange.ALL) return;
    const series = before.filter(({ uid }) => uid === event?.uid);
    const index = event ? series.indexOf(event) : series.length;
    const first = range === RecurrenceRange.ALL ? 0 : index;
    const meant = series.slice(first, range === RecurrenceRange.ONE ? index + 1 : undefined);
    for (const old of before) {
      const isMeant = meant.includes(old);
      // The server decides how a change affects the other occurrences in the range.
      if (isMeant && change && old !== event) continue;
      const show = (item: Occurrence | null = null) =>
        item
          ? `«${item.title}» ${item.from} – ${item.to} ${old === event ? item.calendar.uid : item.status}`
          : 'nothing';
      const actual = show(find(old.name));
      const expected = show(isMeant ? change && { ...old, ...change } : old);
      const isAsShown = isMeant && shown && actual === show({ ...old, ...shown, ...change });
      if (actual !== expected && !isAsShown) {
        faults.push(`${mark} makes ${actual} of ${old.name}, not ${expected}`);
      }
    }
  }

  async function carryOut(request: GraphQLRequest, wish: Wish | undefined) {
    const answer = await execute(request);
    if (wish) {
      const before = occurrences;
      occurrences = nameAll(await list(), wish);
      for (const old of before) {
        const now = find(old.name);
        const isMoved = !now || eventKey(now) !== eventKey(old);
        if (!isEqual(now, old)) changes.push({ name: old.name, key: eventKey(old), isMoved, wish });
      }
      if (!isEqual(before, occurrences)) {
        wish.done += 1;
        check(wish, before);
      }
    }
    const { events = [], event } = (answer.body.data ?? {}) as { events?: Occurrence[]; event?: Occurrence };
    for (const item of event ? [event] : events) {
      const known = occurrences.find((other) => toAddress(other) === toAddress(item));
      Object.assign(item, { customProps: { MLPhone: known?.name ?? null } });
    }
    return answer;
  }

  function findWish({ operationName, query, variables }: GraphQLRequest): Wish | undefined {
    if (!query.trimStart().startsWith('mutation')) return undefined;
    const text = JSON.stringify(variables);
    const isOfKind = ({ change }: Wish) => (operationName === 'DeleteEvent' ? !change : change?.status);
    const wish = wishes.find(({ mark }) => text.includes(mark)) ?? wishes.findLast(isOfKind);
    if (!wish) faults.push(`Nobody wanted ${operationName} ${text}`);
    return wish;
  }

  world.server.execute = async (given) => {
    const request = given as GraphQLRequest;
    const wish = findWish(request);
    const first = wish?.isSent ? 'comes at once' : wish?.answer;
    const answer = first ?? (request.operationName === 'FetchEvents' ? network.lists : 'comes at once');
    if (wish) wish.isSent = true;
    network.traffic += 1;
    if (answer === 'never comes: the request was lost') throw new Error('Network Error');
    if (answer === 'is a refusal') return { status: 200, body: { errors: [{ message: 'no' }], data: null } };
    const result = queue.then(() => carryOut(request, wish));
    queue = result.catch(() => {});
    await result;
    if (answer === 'comes late') await new Promise<void>((resolve) => network.late.push(resolve));
    if (answer === 'is lost') throw new Error('Network Error');
    network.traffic += 1;
    return result;
  };

  return {
    ...world,
    network,
    wishes,
    faults,
    find,
    getOccurrences: () => occurrences,
    /** Returns the last wish that has changed an occurrence. */
    findAuthor: (name: string) => changes.findLast((change) => change.name === name)?.wish,
    /**
     * Returns a function that tells if the event was deleted, or moved by a change to another event, since the client
     * has loaded it.
     */
    watch(event: Event): () => boolean {
      const [name, key, now] = [nameOf(event), eventKey(event), find(nameOf(event))];
      const isLeft = (item: (typeof changes)[number]) =>
        item.name === name && item.isMoved && item.key === key;
      const known =
        now && eventKey(now) === key ? changes.length : Math.max(changes.findLastIndex(isLeft), 0);
      return () =>
        changes
          .slice(known)
          .some(
            (item) => item.name === name && item.isMoved && (item.wish.opened !== name || !item.wish.change),
          );
    },
  };
}
