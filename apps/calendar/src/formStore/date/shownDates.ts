import type { User } from '@quillon/calendar-api';
import { fromZonedTime, toZonedTime } from 'date-fns-tz';
import { normalizeEventDates } from '../../helpers/events/normalizeEventDates';
import type { DateValues } from '../../helpers/events/prepareDateValues';
import { isTouch } from '../../utils/source';
import type { FormSlot } from '../slots/formSlot';

/*
 * The store's forms hold an event's dates as people read them: their hours and minutes are what the clock of some
 * zone shows. Full days mean the same dates by every clock and are never converted.
 */

/** Whose clock a form goes by; null is the device's own. */
export type ShownZone = string | null;

export const getShownZone = ({ timezone }: Pick<User, 'timezone'>): ShownZone =>
  isTouch() ? null : timezone.name;

const convertBy =
  (zoneFn: typeof toZonedTime) =>
  ({ from, to, fullDay }: DateValues, zone: ShownZone) =>
    normalizeEventDates({ from, to, shouldCast: zone !== null && !fullDay, zoneFn, tz: zone ?? '' });

export const toShownDates = convertBy(toZonedTime);
const toInstants = convertBy(fromZonedTime);

/** When the event of a form really takes place, for all who don't see it through that form. */
export const getEventDates = ({ date: { dateValues, zone } }: Pick<FormSlot, 'date'>): DateValues => ({
  ...dateValues,
  ...toInstants(dateValues, zone),
});
