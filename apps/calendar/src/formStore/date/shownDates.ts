import type { User } from '@quillon/calendar-api';
import { fromZonedTime, toZonedTime } from 'date-fns-tz';
import { normalizeEventDates } from '../../helpers/events/normalizeEventDates';
import type { DateValues } from '../../helpers/events/prepareDateValues';
import { isTouch } from '../../utils/source';
import type { FormSlot } from '../slots/formSlot';

/*
 * The store's forms contain an event's dates as displayed: the local hours and minutes of a `Date` are those in the
 * time zone of the form. All-day events have the same dates in every time zone and are never converted.
 */

/** The time zone of a form. Null means the device's time zone. */
export type ShownZone = string | null;

export const getShownZone = ({ timezone }: Pick<User, 'timezone'>): ShownZone =>
  isTouch() ? null : timezone.name;

const convertBy =
  (zoneFn: typeof toZonedTime) =>
  ({ from, to, fullDay }: DateValues, zone: ShownZone) =>
    normalizeEventDates({ from, to, shouldCast: zone !== null && !fullDay, zoneFn, tz: zone ?? '' });

export const toShownDates = convertBy(toZonedTime);
const toInstants = convertBy(fromZonedTime);

/** Returns the actual dates of a form's event, for everything outside that form. */
export const getEventDates = ({ date: { dateValues, zone } }: Pick<FormSlot, 'date'>): DateValues => ({
  ...dateValues,
  ...toInstants(dateValues, zone),
});
