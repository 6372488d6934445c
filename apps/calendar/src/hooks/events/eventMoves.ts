import type { EventURI } from '@quillon/calendar-api';

/** Leads from where an event was to where it is afterwards. */
export type EventMove = (address: EventURI) => EventURI;

/** What saves have done to addresses, in order. */
const moves: EventMove[] = [];

export const addEventMove = (move: EventMove): void => void moves.push(move);

/** For whoever holds an address of now: the way to where the event will have gone by the time of asking. */
export function followFromNow(): EventMove {
  const known = moves.length;
  return (address) => moves.slice(known).reduce((current, move) => move(current), address);
}
