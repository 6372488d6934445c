import { type AttendeeStatus, type Event, RecurrenceRange, type Time, type UID } from '@quillon/calendar-api';
import { addDays, addHours } from 'date-fns';
import { isEqual } from 'es-toolkit';
import { eventKey } from '../common/graphql/eventKey';
import { createTestWorld, type GraphQLRequest } from './testWorld';

/** What the server has in the calendar on one day. */
interface Occurrence {
  /** The day on which it was at first. It keeps the name wherever it goes. */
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

/** What somebody wants to become of an event. */
export interface Wish {
  /** Its requests are known by it: they bring it as title or comment. */
  mark: string;
  /** The name of the open event. */
  opened: string;
  range: RecurrenceRange;
  /** Null: it is to be deleted. */
  change: Partial<Occurrence> | null;
  /** Set for a new rule: what the form shows besides, and may go along with it. */
  shown?: Partial<Occurrence>;
  /** To the first request. Whatever is sent again is answered at once. */
  answer: Answer;
  isSent?: boolean;
  /** How many requests have changed something. */
  done: number;
}

const start = new Date(2026, 9, 23, 10);
/** Holds the series, wherever it is moved. */
export const wholeRange = { from: addDays(start, -30), to: addDays(start, 90) };

const LIST = `query ($from: Time!, $to: Time!) {
  events(from: $from, to: $to, buildVirtual: true) {
    uid recurrenceID calendar { uid } title from to status
  }
}`;

/** Some occurrences were changed alone: one has another title, one a time of its own as well, one is deleted. */
const SET_UP = `mutation (
  $series: EventInput!, $third: EventURI!, $fifth: EventURI!, $change: UpdateEventInput!, $sixth: DeleteEventInput!
) {
  createCalendar(calendar: { uid: "SPORT", title: "Спорт", color: "#9EDBFF" }) { uid }
  createEvent(event: $series) { uid }
  third: updateEvent(uri: $third, recurrenceRange: ONE, event: { title: "С директором" }) { uid }
  fifth: updateEvent(uri: $fifth, recurrenceRange: ONE, event: $change) { uid }
  deleteEvent(event: $sixth) { uid }
}`;

/** A series may go to another calendar as a whole. */
const toAddress = ({ uid, recurrenceID }: Occurrence) => eventKey({ uid, recurrenceID });

const toDay = (time: Time) => new Date(time).toLocaleDateString('ru', { day: 'numeric', month: 'long' });

export const showEvent = (name: string, { title, from }: { title: string; from: Time | Date }): string =>
  `${name}: «${title}», ${new Date(from).toLocaleString('ru')}`;

/** The occurrence that the client shows with an event. */
export const nameOf = (event: Event): string => event.customProps?.MLPhone ?? 'nothing';

/**
 * A client, and a server with a daily series that watches what becomes of each occurrence. Its answers bring the names
 * along: so it is known what the client shows, whatever address it takes that to have. Each change is held against what
 * was wanted, and `faults` tells the differences.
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
  // The client may remember events as long as its page lives, and here that sees many worlds.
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
  /** Whatever has changed or gone: where it was, whether it has left there, and whose wish that was. */
  const changes: { name: string; key: string; isMoved: boolean; wish: Wish }[] = [];
  const network = {
    /** How lists are answered. */
    lists: 'comes at once' as Answer,
    /** Lets each of the late answers come. */
    late: [] as (() => void)[],
    /** Grows with each request and answer. */
    traffic: 0,
  };
  let queue: Promise<unknown> = Promise.resolve();

  const find = (name: string) => occurrences.find((item) => item.name === name);

  /**
   * A save may give occurrences other addresses, and some a series of their own, but they stay in order. When the open
   * one gets a new rule, those after it are the old ones only where they begin like them.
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

  /** What was open has become what was wanted, and what was not meant is as it was. */
  function check({ mark, opened, range, change, shown }: Wish, before: Occurrence[]): void {
    const event = before.find(({ name }) => name === opened);
    // An occurrence that is gone is still a way to delete its series.
    if (!event && !change && range === RecurrenceRange.ALL) return;
    const series = before.filter(({ uid }) => uid === event?.uid);
    const index = event ? series.indexOf(event) : series.length;
    const first = range === RecurrenceRange.ALL ? 0 : index;
    const meant = series.slice(first, range === RecurrenceRange.ONE ? index + 1 : undefined);
    for (const old of before) {
      const isMeant = meant.includes(old);
      // What a change makes of the others in its series is the server's business.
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
    /** Whose wish has made an occurrence what it is. */
    findAuthor: (name: string) => changes.findLast((change) => change.name === name)?.wish,
    /** Tells of an event that is opened now whether somebody who had another one open has moved or deleted it. */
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
