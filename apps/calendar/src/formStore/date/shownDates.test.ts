/*
 * Checks that an event keeps its actual dates on the way through the form, whatever the time zones
 * of the device and the user are. `open` sets both zones, fills an edit form and returns readers
 * for what the form shows and what would be saved. The tests compare these with fixed UTC strings,
 * first for an untouched event and then after changes to the dates, to `fullDay` and to the user's
 * zone. The last test covers the free/busy request and the suggested times.
 */
import { AttendeeStatus, type DateRange } from '@quillon/calendar-api';
import { lightFormat } from 'date-fns';
import { of } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { defaultUser } from '../../common/user/defaultUser';
import { formActionCreators } from '../../helpers/eventForm/formActions';
import { toStoredDates } from '../../helpers/events/fullDay';
import { startFormStore } from '../../testing/startFormStore';
import { buildValues } from '../../utils/buildOptions';
import { App } from '../../utils/source';
import { editActionCreators } from '../edit/actions';
import { mapStoreToChangeParams, mapStoreToUpdateEvent } from '../edit/mappers';
import { dateActionCreators } from './actions';

/**
 * The value before the tests, which `afterEach` puts back because `buildValues` is shared and
 * mutable.
 */
const { project } = buildValues;

beforeEach(() => {
  // The expected times rely on `isTouch()` being false. Otherwise `getShownZone` returns null and
  // the form shows the device's time.
  buildValues.project = App.WEB;
});
afterEach(() => {
  buildValues.project = project;
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

interface Opened {
  /** The zone of the device and that of the user. */
  zones: readonly [device: string, user: string];
  /**
   * ISO strings in UTC. The end of an all-day event is exclusive.
   */
  dates: readonly [from: string, to: string];
  fullDay: boolean;
}

/** Opens an event in a front end that shows times in the user's time zone. */
function open({ zones: [device, name], dates: [from, to], fullDay }: Opened) {
  // Must come before any local date is read or created, since the local fields of every `Date`
  // depend on it.
  vi.stubEnv('TZ', device);
  const freeBusyService = {
    loadForEvent: vi.fn(() => of([])),
    // Returns the requested range itself as the suggestion, so that the last test can compare it
    // with the form's dates.
    getSuggestsFor: (range: DateRange) => of([range]),
  };
  const { store, user, services } = startFormStore({ freeBusyService });
  const updateField = vi.spyOn(services.legacyBrendleService, 'updateField');
  // Has to precede `editRender`, whose handlers combine the action with the latest user. The
  // offset can be 0 for every zone, because `getShownZone` reads just the name.
  user.next({ ...defaultUser, timezone: { name, offset: 0 } });
  store.dispatch(formActionCreators.setType('edit'));
  store.dispatch(
    editActionCreators.editRender({
      calendar: 'work',
      organizer: { email: 'me@example.org', status: AttendeeStatus.ACCEPTED },
      from: new Date(from),
      to: new Date(to),
      fullDay,
    }),
  );
  const getForm = () => store.getState().form.forms.edit;
  return {
    store,
    user,
    // Returns the start, the end and the day of the placeholder. The first two are read by the
    // device's clock, which is how the form displays its dates.
    getShown() {
      const { dateValues, dateToPlaceholder } = getForm().date;
      const days = [dateValues.from, dateValues.to].map((date) => lightFormat(date, 'd HH:mm'));
      return [...days, lightFormat(dateToPlaceholder, 'd')];
    },
    // Both mappers and the legacy service must agree on the dates before they are returned.
    // `toStoredDates` then turns the local midnights of all-day events into midnights in UTC, so
    // that the result can be compared with the input on any device.
    getSaved() {
      const { event } = mapStoreToUpdateEvent(store.getState(), []);
      const dates = { from: event.from, to: event.to };
      expect(mapStoreToChangeParams(store.getState())).toMatchObject(dates);
      expect(updateField).toHaveBeenCalledWith({
        field: 'date',
        value: { ...dates, fullDay: event.fullDay },
      });
      const saved = toStoredDates(event);
      return [saved.from.toISOString(), saved.to.toISOString()];
    },
    loadForEvent: freeBusyService.loadForEvent,
    getForm,
    getChoices: () => getForm().recurrenceOptions.map(({ text }) => text),
  };
}

const [moscow, newYork] = ['Europe/Moscow', 'America/New_York'] as const;
/** At 00:00 UTC. */
const day = (date: number) => `2023-03-${date}T00:00:00.000Z`;

// The clock changes on 12 March in America and on 26 March in Europe.
const events = [
  {
    user: moscow,
    dates: ['2023-03-20T21:30:00.000Z', '2023-03-20T22:30:00.000Z'],
    shown: ['21 00:30', '21 01:30', '21'],
  },
  {
    user: newYork,
    dates: ['2023-03-12T03:30:00.000Z', '2023-03-12T14:00:00.000Z'],
    shown: ['11 22:30', '12 10:00', '12'],
  },
  { user: newYork, dates: [day(11), day(14)], fullDay: true, shown: ['11 00:00', '14 00:00', '13'] },
  { user: moscow, dates: [day(26), day(27)], fullDay: true, shown: ['26 00:00', '27 00:00', '26'] },
] as const;

// Runs each event on each device, 16 cases in all. `fullDay: false` stands before the spread, so
// that the all-day events override it.
test.each(
  ['UTC', 'America/Los_Angeles', 'Europe/Berlin', 'Pacific/Auckland'].flatMap((device) =>
    events.map((event) => ({ fullDay: false, ...event, device })),
  ),
)('an event of $dates keeps its dates: $device, $user', ({ device, user, dates, fullDay, shown }) => {
  const { getShown, getSaved } = open({ zones: [device, user], dates, fullDay });
  // In New York, 03:30 UTC on 12 March is 22:30 on the 11th at UTC-5, but 14:00 UTC is 10:00 at
  // UTC-4, because the clock changes in between.
  expect(getShown()).toEqual(shown);
  expect(getSaved()).toEqual(dates);
});

test.each(['UTC', 'America/Los_Angeles', 'Pacific/Auckland'])(
  'dates chosen in the form are in the time zone of the user: device in %s',
  (device) => {
    const event = {
      dates: ['2023-03-20T21:30:00.000Z', '2023-03-20T22:30:00.000Z'],
      fullDay: false,
    } as const;
    const { store, user, getSaved, getChoices } = open({ zones: [device, moscow], ...event });
    // 21:30 UTC on Monday is 00:30 on Tuesday in Moscow, so the weekly choice must name Tuesday
    // even where the device still has Monday.
    expect(getChoices()).toContain('Еженедельно по вторникам');

    // Local fields stand for Moscow time here: 01:00 on the 22nd is 22:00 UTC on the 21st,
    // whatever the zone of the device. Months count from 0, so 2 is March.
    const from = new Date(2023, 2, 22, 1);
    const to = new Date(2023, 2, 22, 2);
    store.dispatch(dateActionCreators.setDate({ from, to, fullDay: false, inputType: 'dateFrom' }));
    expect(getSaved()).toEqual(['2023-03-21T22:00:00.000Z', '2023-03-21T23:00:00.000Z']);
    expect(getChoices()).toContain('Еженедельно по средам');

    // The times survive this round trip because `switchFullDay` moves just the end by a day and
    // leaves the hours in place.
    store.dispatch(dateActionCreators.setFullDay(true));
    expect(getSaved()).toEqual([day(22), day(23)]);
    store.dispatch(dateActionCreators.setFullDay(false));
    expect(getSaved()).toEqual(['2023-03-21T22:00:00.000Z', '2023-03-21T23:00:00.000Z']);

    // The open form keeps the zone that it was opened with, so a new user record must not shift
    // its dates.
    user.next({ ...defaultUser, timezone: { name: newYork, offset: 0 } });
    expect(getSaved()).toEqual(['2023-03-21T22:00:00.000Z', '2023-03-21T23:00:00.000Z']);
  },
);

test('free/busy data is requested for the actual time, and suggestions are in the time zone of the form', () => {
  // Installed before the form is opened, so that timers started while it opens are fake and
  // `runAllTimers` can finish them.
  vi.useFakeTimers();
  const dates = ['2023-03-20T21:30:00.000Z', '2023-03-20T22:30:00.000Z'] as const;
  const { loadForEvent, getForm } = open({ zones: ['UTC', moscow], dates, fullDay: false });
  vi.runAllTimers();
  expect(loadForEvent).toHaveBeenLastCalledWith(new Date(dates[0]), ['me@example.org'], '', undefined);
  const { from, to } = getForm().date.dateValues;
  expect(getForm().attendees.suggests).toEqual([{ from, to }]);
});
