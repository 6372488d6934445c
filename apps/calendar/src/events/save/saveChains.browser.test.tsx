/*
 * Plays generated chains of edits against a simulated server and compares the list on the screen
 * with the server's data. `generateChain` turns a seed into steps; for each step the test opens an
 * event, changes it, delivers delayed responses, and may retry, reload and wait. Pages keep the
 * outcome of their change, `edits` how often it was applied, and `network.late` the responses
 * still to be delivered. Problems are collected in `faults` and thrown at the end together with
 * the story, so one run reports all that it found.
 */
import { AttendeeStatus, RecurrenceFreq, RecurrenceRange } from '@quillon/calendar-api';
import { addDays, addHours } from 'date-fns';
import { difference } from 'es-toolkit';
import { afterEach, beforeEach, test, vi } from 'vitest';
import { cleanup, renderHook } from 'vitest-browser-react';
import { reloadEvents } from '../../common/graphql/reloadEvents';
import { isSameEvent, messageManager } from '../../components/toasts/MessageManager';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { defaultRecurrence, makeRecurrence } from '../../helpers/recurrence/rule';
import { useEvents } from '../../hooks/events/useEvents';
import { openEventPage } from '../../testing/openEventPage';
import {
  createSeriesWorld,
  getOccurrenceName,
  type ResponseKind,
  stringifyEvent,
  type UserEdit,
  wholeRange,
} from '../../testing/seriesWorld';

/*
 * Random chains of changes, as users make them on a bad connection. Each change must either be applied once, to the
 * event that was opened, or fail, and in the end the list must show what the server has. A failing test describes its
 * chain in words. VITE_CHAINS=1-2000 runs that many chains, VITE_CHAINS=17-17 runs a single one. The default chains
 * were selected for the variety of bugs that they can find.
 */
const [firstSeed = 1, lastSeed = firstSeed] = (import.meta.env.VITE_CHAINS ?? '240-279')
  .split('-')
  .map(Number);
/**
 * Both ends are included: 240-279 gives 40 chains. A single number also works, since the last seed
 * defaults to the first.
 */
const seeds = Array.from({ length: lastSeed - firstSeed + 1 }, (_, index) => firstSeed + index);

const { ONE, FOLLOWING, ALL } = RecurrenceRange;
const RANGE_TEXTS = {
  [ONE]: 'Только это событие',
  [FOLLOWING]: 'Это и последующее событие',
  [ALL]: 'Все события',
};

/**
 * Without a `kind`, the action is a save of the form. `move` is applied to both start and end, so
 * the length of the event stays the same.
 */
interface Action {
  text: string;
  /** Defaults to all ranges. */
  ranges?: RecurrenceRange[];
  kind?: 'deletion' | 'answer';
  move?: (date: Date) => Date;
  fields?: Partial<EventFormState>;
}

const calendar = { uid: 'SPORT' } as EventFormState['calendar'];
const weekly = makeRecurrence({ freq: RecurrenceFreq.WEEKLY, count: 3 });

/**
 * The number and order of these entries decide what a seed generates. Adding one turns the
 * existing seeds into other chains. Changes of the repetition leave out ONE, as a single
 * occurrence has no rule.
 */
const ACTIONS: Action[] = [
  { text: 'gets another title' },
  { text: 'begins an hour later', move: (date) => addHours(date, 1) },
  { text: 'moves to the next day', move: (date) => addDays(date, 1) },
  { text: 'moves to the day before', move: (date) => addDays(date, -1) },
  { text: 'moves by two days and three hours', move: (date) => addHours(addDays(date, 2), 3) },
  { text: 'moves to the calendar «Спорт»', fields: { calendar } },
  { text: 'is set to «Не повторять»', fields: { recurrence: defaultRecurrence }, ranges: [FOLLOWING, ALL] },
  { text: 'repeats every week, three times', fields: { recurrence: weekly }, ranges: [FOLLOWING] },
  { text: 'is deleted', kind: 'deletion' },
  { text: 'is answered with «Может быть»', kind: 'answer', ranges: [ONE, ALL] },
];

/** Responses that don't reveal whether the server has applied the change are more frequent. */
const RESPONSE_KINDS: ResponseKind[] = [
  ...(['comes at once', 'comes late', 'comes late', 'comes late', 'is lost', 'is lost', 'is lost'] as const),
  ...(['is an error', 'never comes: the request was lost'] as const),
];

interface Step {
  action: Action;
  range: RecurrenceRange;
  responseKind: ResponseKind;
  /** Which event to open, relative to the last one. */
  target: 'the same' | 'the next' | 'another';
  /** The position of 'another' event in the list, from 0 to 1. */
  position: number;
  /** Whether the event is opened before the previous change is made. */
  isOpenBefore: boolean;
  /** How the server responds to requests for lists from now on. */
  lists: ResponseKind;
  /** Whether «Повторить» is pressed after a failure. */
  isRepeated: boolean;
  isReloaded: boolean;
  /** In seconds. */
  pause: number;
}

/**
 * The same seed must give the same chain, so all randomness comes from this function. Values are
 * drawn in the order in which the properties of a step are written, so reordering them changes the
 * chains too.
 */
function generateChain(seed: number): Step[] {
  let state = seed;
  // Works on 32-bit integers. `>>> 0` makes the result unsigned and the division brings it to the
  // range from 0 up to, but not including, 1, so `pick` can't go past its last item.
  const random = () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), state | 1);
    value ^= value + Math.imul(value ^ (value >>> 7), value | 61);
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  };
  // An item that is listed twice is twice as likely. With four items, a random value of 0.74 gives
  // 2.96 and so the index 2.
  const pick = <Item,>(...items: Item[]): Item => items[Math.floor(random() * items.length)]!;
  const generateStep = (): Step => {
    const action = pick(...ACTIONS);
    return {
      action,
      range: pick(...(action.ranges ?? [ONE, FOLLOWING, ALL, ALL])),
      responseKind: pick(...RESPONSE_KINDS),
      target: pick('the same', 'the next', 'another'),
      position: random(),
      isOpenBefore: pick(true, false, false, false),
      lists: pick('comes at once', 'comes at once', 'comes at once', 'comes late', 'is lost'),
      isRepeated: pick(true, true, false),
      isReloaded: pick(true, true, false),
      pause: pick(0, 3, 31),
    };
  };
  // May leave fewer steps than were drawn, but at least one, because the first answer in a chain
  // is kept.
  return Array.from({ length: pick(2, 3, 4) }, generateStep).filter(
    // Responding to the invitation a second time would change nothing.
    ({ action }, index, chain) =>
      action.kind !== 'answer' || chain.findIndex((step) => step.action === action) === index,
  );
}

type Page = Awaited<ReturnType<typeof openEventPage>> & {
  name: string;
  edit?: UserEdit;
  isRetried?: boolean;
  isMovedByOthers: () => boolean;
};

/**
 * A message channel isn't among the faked functions, so this still gives other tasks a turn. A
 * promise based on `setTimeout` would wait until the test advances the clock.
 */
const nextTask = () =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = resolve;
    port2.postMessage(null);
  });

beforeEach(() => {
  // Dates aren't faked: advancing the timers by 31 seconds doesn't change what `new Date()`
  // returns.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
});
afterEach(async () => {
  // Unmounting comes first, so components clear their timers with the same fake functions that set
  // them.
  await cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each(seeds)('chain %i', async (seed) => {
  const world = await createSeriesWorld();
  const { network, edits, faults } = world;
  const story: string[] = [];
  const pages: Page[] = [];
  let shownEvent: Parameters<typeof messageManager.hide>[0];
  // One message is shown at a time, so whatever replaces or hides it takes «Повторить» away from
  // all pages.
  const hideMessages = () => {
    for (const page of pages) page.retry = undefined;
  };
  vi.spyOn(messageManager, 'hide').mockImplementation((event) => {
    if (isSameEvent(event, shownEvent)) hideMessages();
  });
  // The old messages are cleared before `showToast` runs. The other way round, the new message
  // would lose its retry at once.
  vi.spyOn(messageManager, 'showForEvent').mockImplementation((event, showToast) => {
    hideMessages();
    shownEvent = event;
    showToast();
  });

  /** Waits until everything has run that doesn't depend on the server or a timer. */
  async function settle() {
    // Five turns without traffic count as quiet. Traffic sets the counter to 0 and the loop then
    // raises it to 1, so four more quiet turns are needed after it.
    for (let [quietTurns, lastTraffic] = [0, network.traffic]; quietTurns < 5; quietTurns++) {
      await nextTask();
      if (lastTraffic !== network.traffic) quietTurns = 0;
      lastTraffic = network.traffic;
    }
  }
  async function receive(responses: (() => void)[]) {
    for (const deliver of responses) deliver();
    await settle();
  }
  async function wait(seconds: number) {
    // Timers run first and may send requests, so it has to settle again afterwards.
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    await settle();
  }

  const { result: list } = await renderHook(() => useEvents(wholeRange), { wrapper: world.wrapper });
  await settle();

  async function open({ target, position }: Step): Promise<Page | undefined> {
    // Sorted by start, so that 'the next' means the next in time.
    const rows = list.current.events.toSorted((one, other) => one.from.getTime() - other.from.getTime());
    const last = rows.findIndex((row) => getOccurrenceName(row) === pages.at(-1)?.name);
    // Falls back to the random position if the last event is no longer in the list, if there is no
    // row after it, or if nothing was opened yet. An empty list gives undefined.
    const near = last < 0 || target === 'another' ? undefined : rows[target === 'the same' ? last : last + 1];
    const event = near ?? rows[Math.floor(position * rows.length)];
    if (!event) return undefined;

    const name = getOccurrenceName(event);
    const shown = stringifyEvent(name, event);
    story.push(`Open ${shown}.`);
    // Once a change has succeeded, the list must show its result without a reload. This is checked
    // when the event is opened again under the same name and no later edit has replaced that
    // change.
    const saved = pages.find(({ edit, outcome }) => outcome === 'done' && edit === world.findLastEdit(name));
    const stored = world.find(name);
    if (saved?.name === name && shown !== (stored && stringifyEvent(name, stored))) {
      faults.push(`${saved.edit?.mark} succeeded, but the list still shows ${shown}`);
    }
    const page = Object.assign(await openEventPage(world, event), {
      name,
      isMovedByOthers: world.watch(event),
    });
    pages.push(page);
    return page;
  }

  async function change(page: Page, { action, range, responseKind, lists }: Step) {
    const { kind, move = (date) => date, fields } = action;
    // The mark also becomes the title or the deletion comment, so a change can be recognized in
    // the data and in the story.
    const mark = `Change ${edits.length + 1}`;
    story.push(
      `${mark}: ${page.name} ${action.text}, «${RANGE_TEXTS[range]}». The response ${responseKind}; the response to list requests ${lists}.`,
    );
    // `change` stays null for a deletion, and the final check uses that to tell deletions apart.
    page.edit = { mark, opened: page.name, range, change: null, responseKind, done: 0 };
    edits.push(page.edit);
    if (kind === 'deletion') page.delete({ range, comment: mark });
    else if (kind === 'answer') {
      page.edit.change = { status: AttendeeStatus.TENTATIVE };
      page.answerInvitation(range);
    } else {
      // The form always receives both times, but they belong to the expected change only if the
      // action moves the event.
      const [from, to] = [move(page.event.from), move(page.event.to)];
      const times = { from: from.toISOString(), to: to.toISOString() };
      page.edit.change = { title: mark, ...(action.move && times), ...(fields?.calendar && { calendar }) };
      if (fields?.recurrence) page.edit.shown = times;
      await page.save({ title: mark, from, to, ...fields }, { range, comment: '' });
    }
    await settle();
  }

  async function retry(page: Page) {
    // Nothing is pressed if the change succeeded or is still running, or if its message has been
    // replaced or hidden since.
    if (!(page.outcome instanceof Error) || !page.retry) return;
    story.push(`«Повторить» for ${page.edit?.mark}, which failed: ${page.outcome.message.trim()}.`);
    page.isRetried = true;
    page.retry();
    await settle();
  }

  const chain = generateChain(seed);
  let next: Page | undefined;
  for (const [index, step] of chain.entries()) {
    const page = next ?? (await open(step));
    // Opens the next event before this change is made, so its page works with data that the change
    // may make outdated.
    next = chain[index + 1]?.isOpenBefore ? await open(chain[index + 1]!) : undefined;
    if (!page) continue;
    // Taken out before the change is made, so its own late response stays in the queue for a later
    // step. For other actions than a deletion, the older responses arrive after the change was
    // sent.
    const late = network.late.splice(0);
    if (step.action.kind === 'deletion') await receive(late);
    network.lists = step.lists;
    await change(page, step);
    await receive(late);
    // The message of an earlier change may still be shown.
    if (step.isRepeated) for (const shown of pages) await retry(shown);
    if (step.isReloaded) {
      story.push('The list is loaded again.');
      reloadEvents();
    }
    await wait(step.pause);
  }

  network.lists = 'comes at once';
  // A delivered response can lead to further requests that are late again, so one round may not be
  // enough.
  for (let round = 0; round < 5; round++) {
    await receive(network.late.splice(0));
    await wait(3);
  }
  list.current.refetch();
  await settle();

  for (const { name, edit, outcome, isRetried, isMovedByOthers } of pages) {
    if (!edit) continue;
    const { mark, change, responseKind, done } = edit;
    story.push(`${mark}: ${outcome}`);
    if (outcome === 'running') faults.push(`${mark} never finished`);
    else if (outcome === 'done') {
      // A deletion whose event is gone is accepted whatever its count is.
      const isDeleted = !change && !world.find(name);
      if (done !== 1 && !isDeleted) faults.push(`${mark} succeeded, but was applied ${done} times`);
    } else {
      // A first attempt may fail if its response was lost, was an error or never came. After a
      // retry, or with a response that comes, a failure needs another reason, such as a move by
      // another change.
      const isFailureExpected = !isRetried && !responseKind.startsWith('comes');
      if (!isFailureExpected && !isMovedByOthers()) faults.push(`${mark} failed for no reason`);
      // With a lost response the server may have applied the change once although the user saw a
      // failure. In the other cases a failed change must have left no trace.
      if (done > (responseKind === 'is lost' ? 1 : 0))
        faults.push(`${mark} failed, but changed something on the server`);
    }
  }
  const shown = list.current.events.map((event) => stringifyEvent(getOccurrenceName(event), event));
  const stored = world.getOccurrences().map((event) => stringifyEvent(event.name, event));
  // Compared in both directions, to find outdated rows as well as absent ones.
  faults.push(
    ...difference(shown, stored).map((event) => `The list shows ${event}`),
    ...difference(stored, shown).map((event) => `The list doesn't show ${event}`),
  );
  if (faults.length > 0) throw new Error([...story, '', ...faults].join('\n'));
});
