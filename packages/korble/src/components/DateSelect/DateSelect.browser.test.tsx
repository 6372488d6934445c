/*
 * Drives the date select in a browser and compares what reaches `onChange` with what the selects
 * show. The three selects are found as `x__day`, `x__month` and `x__year`, so a test has to render
 * with the test id `x` before it calls `choose` or `getShown`. The mock is shared and reset before
 * each test, which lets a test compare the full list of calls.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Responsive } from '../theming/theming';
import DateSelect, { type PartialDate } from './DateSelect';

const onChange = vi.fn();
beforeEach(() => onChange.mockReset());

const testId = (id: string) => document.querySelector<HTMLElement>(`[data-test-id="${id}"]`)!;

async function choose(part: keyof PartialDate, value: number) {
  await userEvent.click(testId(`x__${part}`));
  await userEvent.click(testId(`select-value:${value}`));
}

const getShown = () => ['day', 'month', 'year'].map((part) => testId(`x__${part}`).textContent);

it('accepts the parts in any order and limits the day to the length of the month', async () => {
  await render(<DateSelect testId="x" onChange={onChange} />);
  await choose('day', 31);
  await choose('month', 2);
  await choose('year', 2023);
  // While the year is missing, February allows 29 days, so 31 becomes 29. The year 2023 then
  // lowers it to 28.
  expect(onChange.mock.calls.flat()).toEqual([
    { day: 31 },
    { day: 29, month: 2 },
    { day: 28, month: 2, year: 2023 },
  ]);
  expect(getShown()).toEqual(['28', 'Февраль', '2023']);
});

it('reports the correction of a wrong day only once, and shows null as an empty date', async () => {
  const draw = (value: PartialDate | null) => (
    <DateSelect testId="x" value={value} onChange={onChange} placeholders={{ dayPlaceholder: 'Day' }} />
  );
  const { rerender } = await render(draw({ day: 31, month: 4, year: 2022 }));
  // The parts are equal but the object is new. The correcting effect depends on the three numbers,
  // so it doesn't run again although the value still holds day 31.
  await rerender(draw({ day: 31, month: 4, year: 2022 }));
  expect(onChange.mock.calls).toEqual([[{ day: 30, month: 4, year: 2022 }]]);
  await rerender(draw(null));
  expect(getShown()).toEqual(['Day', 'Месяц', 'Год']);
});

it('shows placeholders for missing parts on a touch screen', async () => {
  const { container } = await render(
    <Responsive mode="touch">
      <DateSelect value={{ day: 5 }} />
    </Responsive>,
  );
  const selects = [...container.querySelectorAll('select')];
  expect(selects.map(({ selectedOptions }) => selectedOptions[0]!.text)).toEqual(['5', 'Месяц', 'Год']);
});

it('marks an error on all selects except the focused one', async () => {
  await render(<DateSelect testId="x" error dangerouslyChooseActiveSelect="month" />);
  await expect.poll(() => testId('x__month__menu')).not.toBeNull();
  const getBorders = () =>
    ['day', 'month', 'year'].map((part) => {
      // The frame around the select carries the border. Its colour may still be in transition, so
      // running animations are finished before it is read.
      const frame = testId(`x__${part}`).parentElement!;
      for (const animation of frame.getAnimations()) animation.finish();
      return getComputedStyle(frame).borderTopColor === 'rgb(237, 10, 52)';
    });
  expect(getBorders()).toEqual([true, false, true]);
  // Moves the focus from the month to the year, so the month gets its error border back and the
  // year loses it.
  await userEvent.keyboard('{Tab}');
  expect(getBorders()).toEqual([true, true, false]);
});
