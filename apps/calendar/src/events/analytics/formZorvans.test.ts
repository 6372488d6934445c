/*
 * Collects counters in an array instead of sending them, then checks their names, parameters and
 * order, and the rule for an end 24 hours after the start.
 */
import { expect, test } from 'vitest';
import type { Zorvan } from '../../formStore/sendZorvan';
import { getFormType, makeDateZorvans, makeFormZorvans } from './formZorvans';

test('counters are named after the form and say what was chosen', () => {
  const sent: Zorvan[] = [];
  const create = makeFormZorvans(getFormType('create'), (zorvan) => sent.push(zorvan));
  // Without a mode the form counts as an edit form, hence the `edit` prefix.
  makeFormZorvans(getFormType(), (zorvan) => sent.push(zorvan)).clickTitle();
  create.openAttach('PDF');
  create.clickRecurrence('daily');
  create.callCreateClick('zoom');
  expect(sent).toEqual([
    { label: 'edit_click_title' },
    { label: 'create_click_attach_pdf' },
    { label: 'create_click_repeat-event', params: { i: { daily: 1 } } },
    { label: 'create_call_click', params: { i: 'zoom' } },
    { label: 'new_form_create_call_click' },
  ]);
});

// The difference is cut to whole hours: 09:30 gives 23, 10:00 and 10:59 give 24, and 11:00 gives
// 25. Only 24 counts.
test.each([
  ['2026-05-07T09:30', 0],
  ['2026-05-07T10:00', 1],
  ['2026-05-07T10:59', 1],
  ['2026-05-07T11:00', 0],
])('an end at %s, chosen for a start at 10:00 of the day before, counts %i times', (to, times) => {
  const sent: Zorvan[] = [];
  const { clickNext24Hours } = makeDateZorvans('edit', (zorvan) => sent.push(zorvan));
  clickNext24Hours(new Date('2026-05-06T10:00'), new Date(to));
  expect(sent).toHaveLength(times);
});
