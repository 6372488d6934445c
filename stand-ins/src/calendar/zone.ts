import { MILLISEC_IN_SEC } from '@quillon/calendar-api';

/*
 * Wall time is the local date and time, stored as a timestamp with the same date and time in UTC. This makes it
 * possible to calculate with days and weeks without a time zone.
 */

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Returns the zone's offset from UTC at a given time, in ms. */
export function zoneOffset(time: number, zone: string): number {
  if (zone === 'UTC') return 0;
  let formatter = formatters.get(zone);
  if (!formatter) {
    formatter = new Intl.DateTimeFormat('en-US', { timeZone: zone, timeZoneName: 'longOffset' });
    formatters.set(zone, formatter);
  }
  const name = formatter.formatToParts(time).find(({ type }) => type === 'timeZoneName')?.value ?? '';
  const [, sign, hours, minutes, seconds] = /([+-])(\d\d):(\d\d)(?::(\d\d))?/.exec(name) ?? [];
  if (!sign) return 0;
  const total = Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds ?? 0);
  return (sign === '-' ? -total : total) * MILLISEC_IN_SEC;
}

export function toWall(time: number, zone: string): number {
  return time + zoneOffset(time, zone);
}

/** If the clocks skip the wall time, returns the later time that they show instead. */
export function fromWall(wall: number, zone: string): number {
  const guess = wall - zoneOffset(wall, zone);
  const time = wall - zoneOffset(guess, zone);
  return toWall(time, zone) === wall ? time : Math.max(guess, time);
}
