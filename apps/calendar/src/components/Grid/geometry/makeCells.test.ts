/*
 * Checks how a day's events are laid out in columns: their widths and neighbours, the cut at
 * midnight, the order of equal times and days on which the clock changes. Events are written as
 * short strings, pass through the layout functions and are described as strings again, so that an
 * expected layout reads as a list of columns. Tests of clock changes set the time zone of the
 * whole process, which is restored after each of them.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { VIRTUAL_EVENT_UID } from '../../../helpers/events/virtualEventUid';
import type { Column } from './cell';
import { makeBackgroundCells, makeCells, makeEventCells } from './makeCells';

const DAY = new Date(2026, 4, 7, 15);

const at = (time: string, dayOfMonth = 7) => {
  const [hours, minutes] = time.split(':').map(Number);
  // The constructor carries hours over, so "24:00" becomes midnight at the start of the next day.
  return new Date(2026, 4, dayOfMonth, hours, minutes);
};

/** "A 09:00-12:00" */
const event = (text: string) => {
  const [uid = '', times = ''] = text.split(' ');
  const [from = '', to = ''] = times.split('-');
  return { uid, calendar: { uid: 'work' }, from: at(from), to: at(to) };
};

/** Start and length in minutes, left and width as fractions, and neighbours: "A 540+180 0+1/3 Right Bottom" */
const describeCells = (columns: readonly Column<{ uid: string }>[]) =>
  columns.map((column) =>
    column.map(({ data, inset, adjacent }) => {
      // Exact fractions, so that even a tiny rounding error would change the text.
      const minutes = [inset.top, inset.height].map((part) => part.mul(1440).toFraction()).join('+');
      const width = [inset.left, inset.width].map((part) => part.toFraction()).join('+');
      // "hasRight" becomes "Right". The sides keep the order of the object's keys: right, left,
      // top, bottom.
      const sides = Object.entries(adjacent).flatMap(([side, isSet]) => (isSet ? side.slice(3) : []));
      // The text leaves out the bottom and right edges, so they are checked here for every cell
      // that is described.
      expect(inset.bottom.equals(inset.top.add(inset.height))).toBe(true);
      expect(inset.right.equals(inset.left.add(inset.width))).toBe(true);
      return [data.uid, minutes, width, ...sides].join(' ');
    }),
  );

const layOut = (...events: string[]) => describeCells(makeEventCells(events.map(event), DAY, 15));

describe('makeEventCells', () => {
  // A, B and C need three columns. D and E reuse the second one, since B has ended by 10:00. C
  // still overlaps D but is over before E, so only E widens to 2/3. F starts when A ends, which
  // begins a new group. P counts as 13:00-13:15 and therefore shares the width with Q.
  it('lays out overlapping events side by side and finds their neighbours', () => {
    expect(
      layOut(
        'Q 13:10-13:30',
        'F 12:00-13:00',
        'E 11:00-12:00',
        'C 09:30-10:30',
        'A 09:00-12:00',
        'P 13:00-13:05',
        'D 10:00-11:00',
        'B 09:00-10:00',
      ),
    ).toEqual([
      ['A 540+180 0+1/3 Right Bottom'],
      [
        'B 540+60 1/3+1/3 Right Left Bottom',
        'D 600+60 1/3+1/3 Right Left Top Bottom',
        'E 660+60 1/3+2/3 Left Top Bottom',
      ],
      ['C 570+60 2/3+1/3 Left'],
      ['F 720+60 0+1 Top Bottom'],
      ['P 780+15 0+1/2 Right Top'],
      ['Q 790+20 1/2+1/2 Left'],
    ]);
  });

  // In the first layout, "d" starts after "b" and "c" have ended, so it takes the second column
  // and also covers the third.
  it('widens an event only up to the first column that is taken', () => {
    expect(layOut('a 09:00-10:00', 'b 09:00-09:30', 'c 09:00-09:15', 'd 09:40-09:50')[1]).toEqual([
      'b 540+30 1/3+1/3 Right Left',
      'd 580+15 1/3+2/3 Left',
    ]);
    // Beside "d" the third column is free, but the second is not.
    expect(layOut('a 09:00-09:30', 'b 09:10-10:00', 'c 09:15-09:20', 'd 09:30-10:00')[0]).toEqual([
      'a 540+30 0+1/3 Right Bottom',
      'd 570+30 0+1/3 Right Top',
    ]);
  });

  // Q ends at 09:00, where R starts below it. P ends at 08:30, so S has no neighbour above.
  it('finds neighbours in the next group of overlapping events only where the blocks touch', () => {
    expect(layOut('Q 08:00-09:00', 'P 08:00-08:30', 'R 09:00-10:00', 'S 09:00-09:45')).toEqual([
      ['Q 480+60 0+1/2 Right Bottom'],
      ['P 480+30 1/2+1/2 Left'],
      ['R 540+60 0+1/2 Right Top'],
      ['S 540+45 1/2+1/2 Left'],
    ]);
  });

  // "b" starts at minute 1435, but a block of 15 minutes has to start by 1440 - 15 = 1425 to end
  // at midnight.
  it('keeps short events within the day', () => {
    expect(layOut('a 23:40-23:50', 'b 23:55-24:00')).toEqual([
      ['a 1420+15 0+1 Right'],
      ['b 1425+15 0+1 Left'],
    ]);
  });

  it('cuts events off at midnight', () => {
    const yesterday = { ...event('a 00:00-01:00'), from: at('22:00', 6) };
    const tomorrow = { ...event('b 22:00-23:00'), to: at('03:00', 8) };
    expect(describeCells(makeEventCells([tomorrow, yesterday], DAY, 15)).flat()).toEqual([
      'a 0+60 0+1',
      'b 1320+120 0+1',
    ]);
  });

  it('orders equal times by calendar and uid, with the unsaved event last, and leaves the given list alone', () => {
    const times = { from: at('10:00'), to: at('11:00') };
    const events = [
      { uid: VIRTUAL_EVENT_UID, calendar: { uid: 'a' }, ...times },
      { uid: '1', calendar: { uid: 'b' }, ...times },
      { uid: '2', calendar: { uid: 'a' }, ...times },
      { uid: '1', calendar: { uid: 'a' }, ...times },
    ];
    // Copied before the call, because sorting in place would reorder `events` itself and leave
    // nothing to compare it with.
    const given = [...events];
    // Events at equal times each need their own column, so the first cells of the columns show the
    // order.
    const order = makeEventCells(events, DAY, 15).map(
      ([cell]) => `${cell?.data.calendar.uid}${cell?.data.uid}`,
    );
    // The unsaved event comes after "b1" even though its calendar is "a".
    expect(order).toEqual(['a1', 'a2', 'b1', 'aVIRTUAL']);
    expect(events).toEqual(given);
  });
});

// No minimum length applies here, so 5 minutes stay 5, and the overlap does not narrow the blocks.
it('makeBackgroundCells gives every interval the whole width, however short', () => {
  const columns = makeBackgroundCells([event('a 10:00-11:00'), event('b 10:30-10:35')], DAY);
  expect(describeCells(columns)).toEqual([['a 600+60 0+1'], ['b 630+5 0+1']]);
});

describe('on the day of a clock change', () => {
  const machineZone = process.env.TZ;
  afterEach(() => {
    if (machineZone === undefined) delete process.env.TZ;
    else process.env.TZ = machineZone;
  });

  // Months count from 0, so these are 29 March and 25 October. From 01:00 to 05:00 only 3 hours
  // pass on the first day and 5 on the second, yet the block is 240 minutes high on both.
  it.each([
    ['clocks go forward', 2, 29],
    ['clocks go back', 9, 25],
  ])('blocks are aligned with their hours (%s)', (_, month, dayOfMonth) => {
    process.env.TZ = 'Europe/Berlin';
    const uid = 'a';
    const clock = (hours: number) => new Date(2026, month, dayOfMonth, hours);
    const cells = makeCells([{ uid, from: clock(1), to: clock(5) }], clock(0), 15);
    expect(describeCells(cells)).toEqual([['a 60+240 0+1']]);
  });

  it('an event is cut off at midnight and continues at the top of the next day, even if that begins at 01:00', () => {
    process.env.TZ = 'Africa/Cairo';
    const night = [{ uid: 'a', from: new Date(2026, 3, 23, 22), to: new Date(2026, 3, 24, 2) }];
    const evening = [{ uid: 'b', from: new Date(2026, 3, 23, 22), to: new Date(2026, 3, 24) }];
    // Confirms that the clock jumps from midnight to 01:00, so this event ends at the day's first
    // instant.
    expect(evening[0]!.to.getHours()).toBe(1);
    const layOutDay = (events: typeof night, day: number) =>
      describeCells(makeCells(events, new Date(2026, 3, day, 12), 15)).flat();
    expect(layOutDay(evening, 23)).toEqual(['b 1320+120 0+1']);
    expect(layOutDay(night, 23)).toEqual(['a 1320+120 0+1']);
    // Only one hour passes between the start of this day and 02:00. The skipped hour is added, so
    // that the block reaches down to the label of 02:00.
    expect(layOutDay(night, 24)).toEqual(['a 0+120 0+1']);
  });

  it('events in the repeated hour are laid out side by side', () => {
    process.env.TZ = 'Europe/Berlin';
    // Explicit offsets are needed because 02:00 occurs twice on this day, and a local time alone
    // can't say which one is meant.
    const add = (uid: string, from: string, to: string) => ({
      uid,
      from: new Date(`2026-10-25T${from}`),
      to: new Date(`2026-10-25T${to}`),
    });
    const cells = makeCells(
      [
        add('summer', '02:00+02:00', '02:45+02:00'),
        add('both', '02:45+02:00', '02:05+01:00'),
        add('winter', '02:00+01:00', '02:45+01:00'),
        add('after', '03:00+01:00', '04:00+01:00'),
      ],
      new Date(2026, 9, 25),
      15,
    );
    // "summer" and "winter" are an hour apart but have the same clock times, so they share the
    // width. By the clock "both" would end 40 minutes before it starts, so it gets the minimum of
    // 15 minutes, from 02:45 to 03:00, and "after" touches it.
    expect(describeCells(cells)).toEqual([
      ['summer 120+45 0+1/2 Right Bottom'],
      ['winter 120+45 1/2+1/2 Left Bottom'],
      ['both 165+15 0+1 Top Bottom'],
      ['after 180+60 0+1 Top'],
    ]);
  });
});
