/*
 * Tests the recurrence row in a browser at the size of a phone. `Form` holds the rule in state
 * like a real parent, so that a chosen option comes back as a prop. `open` renders it with the
 * custom recurrence feature switched on and a fake popup context, and returns helpers that read
 * and operate the native select.
 */
import { FeaturesQuery, RecurrenceFreq } from '@quillon/calendar-api';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Feature } from '../../common/user/features';
import { makeRecurrence, type RecurrenceRule } from '../../helpers/recurrence/rule';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { PopupContext } from '../../hooks/popup/usePopup';
import { createTestWorld } from '../../testing/testWorld';
import { buildValues } from '../../utils/buildOptions';
import { App } from '../../utils/source';
import { testIdSelector } from '../../utils/testIds';
import { Recurrence } from './Recurrence';

/**
 * Months count from zero, so this is 10 February 2026. It is the second Tuesday of the month,
 * after the 3rd, and the expected texts depend on that.
 */
const tuesday = new Date(2026, 1, 10, 10);
const single = makeRecurrence();
const everySecondWeek = makeRecurrence({ freq: RecurrenceFreq.WEEKLY, interval: 2 });

/**
 * The build values are shared by the tests, so the original project is kept here and put back
 * after each one.
 */
const project = buildValues.project;
beforeEach(() => page.viewport(390, 844));
afterEach(() => {
  buildValues.project = project;
});

interface FormProps {
  initial: RecurrenceRule;
  onOptionClick: (kind: string) => void;
}

function Form({ initial, onOptionClick }: FormProps) {
  const [recurrence, setRecurrence] = useState(initial);
  return (
    <Recurrence
      mode="create"
      recurrence={recurrence}
      from={tuesday}
      isEditable
      onChange={setRecurrence}
      onOptionClick={onOptionClick}
      useNativeSelect
    />
  );
}

async function open(initial: RecurrenceRule) {
  const { wrapper: World, client } = createTestWorld();
  // Written before the render, so that the component finds the feature in the client's cache.
  client.writeQuery({ query: FeaturesQuery, data: { user: { features: [Feature.CUSTOM_RECURRENCE] } } });
  const onOptionClick = vi.fn();
  const showPopup = vi.fn();
  const popups = { isVisible: false, showPopup, hidePopup: () => {}, popupRootRef: { current: null } };
  const { container } = await render(
    <World>
      <PopupContext value={popups}>
        <Form initial={initial} onOptionClick={onOptionClick} />
      </PopupContext>
    </World>,
  );
  // The helpers query the container on each call, so they see the options as they are after the
  // latest render.
  const getOptions = () => [...container.querySelectorAll('option')].map(({ text }) => text);
  const getChosen = () => container.querySelector('select')?.selectedOptions[0]?.text;
  const choose = (text: string) => userEvent.selectOptions(container.querySelector('select')!, text);
  return { container, onOptionClick, showPopup, getOptions, getChosen, choose };
}

test('a phone offers the ready-made repetitions, and the one that the event has', async () => {
  const { getOptions, getChosen, choose, onOptionClick } = await open(everySecondWeek);
  expect(getChosen()).toBe('Каждую вторую неделю по вторникам');
  // A rule that matches no ready-made repetition is added as the last option.
  expect(getOptions().at(-1)).toBe(getChosen());
  await choose('Второй вторник месяца');
  expect(getChosen()).toBe('Второй вторник месяца');
  expect(onOptionClick).toHaveBeenLastCalledWith('everymonthweekday');
  // Counted after the switch to a ready-made rule, so this pins the list for that rule and not for
  // the initial one.
  expect(getOptions()).toHaveLength(7);
});

test('outside the phone app, custom repetitions are edited in a popup', async () => {
  // Set before `open`, so that the first render already runs as the other app.
  buildValues.project = App.NEW_WEB;
  const ready = await open(single);
  await ready.choose('Другие настройки...');
  expect(ready.onOptionClick).toHaveBeenCalledExactlyOnceWith('custom');
  // The option for other settings leaves the rule alone, so the popup starts from `single`.
  expect(ready.showPopup).toHaveBeenCalledExactlyOnceWith({
    type: PopupTypes.CUSTOM_RECURRENCE_POPUP,
    data: expect.objectContaining({ initialState: single, date: tuesday, zorvanPrefix: 'create_rec_popup' }),
  });

  const custom = await open(everySecondWeek);
  // Where the editor is available, a custom rule is shown as a button instead of a select, so one
  // click is enough to open the popup.
  await userEvent.click(custom.container.querySelector(testIdSelector('recurrence-dropdown'))!);
  expect(custom.showPopup).toHaveBeenCalledOnce();
});
