/*
 * Attaches a recording form to the service and checks which setter calls reach it, in what order
 * and with what converted values.
 */
import { ReminderType } from '@quillon/calendar-api';
import { beforeEach, expect, test, vi } from 'vitest';
import { LegacyBrendleFields } from './LegacyBrendleFields';
import { type LegacyBrendle, LegacyBrendleService } from './LegacyBrendleService';

/** Records every call as [method, value]. */
function makeForm() {
  const calls: unknown[][] = [];
  const form = new Proxy({} as LegacyBrendle, {
    // Any property read yields a recorder, so the form needs no list of setters, and a call to an
    // unexpected one would show up too.
    get: (_target, method) => (value: unknown) => calls.push([method, value]),
  });
  return { calls, form };
}

beforeEach(() => {
  vi.stubGlobal('window', { brendlenewevent: {} });
  return () => vi.unstubAllGlobals();
});

test('fields reach the attached form while it makes a new event', () => {
  const service = new LegacyBrendleService();
  const { calls, form } = makeForm();
  service.setLegacyBrendle(form);
  // Ignored, because the first form is still attached; otherwise `calls` would stay empty.
  service.setLegacyBrendle(makeForm().form);

  const [from, to] = [new Date(1000), new Date(2000)];
  service.updateField({ field: LegacyBrendleFields.DATE, value: { from, to, fullDay: true } });
  service.updateField({ field: LegacyBrendleFields.TITLE, value: 'Обед' });
  service.updateField({
    field: LegacyBrendleFields.REMINDERS,
    value: [{ interval: 3600, type: ReminderType.sms }],
  });
  service.updateField({ field: 'colour' as LegacyBrendleFields.TITLE, value: 'red' });
  expect(calls).toEqual([
    ['setDtStart', 1000],
    ['setDtEnd', 2000],
    ['setFullDay', true],
    ['setSummary', 'Обед'],
    ['setReminders', [{ interval: 1, type: 'sms', unit: 'hours' }]],
  ]);

  // Sets the flag to null while the form stays attached, so the title is dropped and the count
  // stays at five.
  service.clearBrendleNewEvent();
  service.setTitle('Ужин');
  expect(calls).toHaveLength(5);
});
