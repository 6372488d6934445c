import { MILLISEC_IN_SEC } from '@quillon/calendar-api';

/*
 * Wall time is written as the instant at which a clock in UTC shows the same: its UTC fields are the fields
 * of the clock on the wall. So days and weeks can be counted without a zone.
 */

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Milliseconds by which the zone's clocks are ahead of UTC at the instant. */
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

/** A time that the clocks skip is the later one that they show instead. */
export function fromWall(wall: number, zone: string): number {
  const guess = wall - zoneOffset(wall, zone);
  const time = wall - zoneOffset(guess, zone);
  return toWall(time, zone) === wall ? time : Math.max(guess, time);
}
