import { MILLISEC_IN_MINUTE } from '@quillon/calendar-api';
import { startOfDay } from 'date-fns';
import { makeEventCells } from '../components/Grid/geometry/makeCells';

const RUNS = 20;

/** Returns the median time in ms that the grid needs for the layout of a day on which all events overlap others. */
export function measureLayout(count = 300): number {
  const day = startOfDay(new Date());
  const at = (minutes: number) => new Date(day.getTime() + minutes * MILLISEC_IN_MINUTE);
  const events = Array.from({ length: count }, (_, index) => {
    const start = (index * 35) % 1300;
    return {
      uid: `${index}`,
      calendar: { uid: 'work' },
      from: at(start),
      to: at(start + 20 + ((index * 15) % 120)),
    };
  });
  const times = Array.from({ length: RUNS }, () => {
    const before = performance.now();
    makeEventCells(events, day, 15);
    return performance.now() - before;
  });
  return times.sort((a, b) => a - b)[RUNS / 2]!;
}
