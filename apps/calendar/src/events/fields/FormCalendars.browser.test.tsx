/*
 * Checks which calendar the form's row shows, which ones it offers and what it remembers between
 * forms. One test opens four forms in turn within the same test world, so a calendar chosen in one
 * can affect the next. The small `Form` component stands in for the real form by holding the
 * selected uid.
 */
import type { UID } from '@quillon/calendar-api';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { FormType } from '../../helpers/eventForm/formActions';
import { CALENDARS_TEST_IDS } from '../../helpers/testIds/form';
import { createTestWorld } from '../../testing/testWorld';
import { testIdSelector } from '../../utils/testIds';
import { FormCalendars } from './FormCalendars';

interface FormProps {
  formType: FormType;
  initialUid?: UID;
  onChange?: (uid: UID) => void;
}

/**
 * Keeps the uid in state, as the row only reports a choice and relies on its parent to pass it
 * back. `onChange` sees the default calendar too, not just the user's choices.
 */
function Form({ formType, initialUid = '', onChange }: FormProps) {
  const [uid, setUid] = useState(initialUid);
  const select = (calendar: { uid: UID }) => {
    setUid(calendar.uid);
    onChange?.(calendar.uid);
  };
  return <FormCalendars formType={formType} isEditable selectedUid={uid} onSelect={select} useNativeSelect />;
}

const getRow = (container: Element) => container.querySelector(testIdSelector(CALENDARS_TEST_IDS.select));
/**
 * Null both when there is no row and when the row only shows a name, so the test at the end also
 * checks the row's text.
 */
const getSelect = (container: Element) => getRow(container)?.querySelector('select') ?? null;
const getChosen = (container: Element) => getSelect(container)?.selectedOptions[0]?.text;

test('a new event defaults to the calendar that was selected for the last new event', async () => {
  await page.viewport(390, 844);
  // Shared by all the forms below. A new world for each would lose the remembered calendar.
  const { wrapper } = createTestWorld();
  const chosen: UID[] = [];
  const open = (formType: FormType, initialUid?: UID) =>
    render(<Form formType={formType} initialUid={initialUid} onChange={(uid) => chosen.push(uid)} />, {
      wrapper,
    });

  const first = await open('create');
  // Polls because the calendars are loaded after the first render.
  await expect.poll(() => getChosen(first.container)).toBe('Личный');
  await userEvent.selectOptions(getSelect(first.container)!, 'Семья');
  await first.unmount();

  // The calendar selected for a saved event isn't remembered.
  const saved = await open('edit', chosen[0]);
  await expect.poll(() => getChosen(saved.container)).toBe('Личный');
  const optionTexts = [...getSelect(saved.container)!.options].map(({ text }) => text);
  // 'Семья' is missing here although a new event could be put into it, because the options depend
  // on the form type.
  expect(optionTexts).toEqual(['Личный', 'Работа', 'Спорт и здоровье']);
  await userEvent.selectOptions(getSelect(saved.container)!, 'Работа');
  await saved.unmount();

  const next = await open('create');
  // 'Семья' and not 'Работа', although 'Работа' was chosen later, for the saved event.
  await expect.poll(() => getChosen(next.container)).toBe('Семья');
  // The first entry is the default 'Личный' reported by the first form and the second is the
  // user's choice of 'Семья', so skipping one gives the uid of 'Семья'.
  const [, family] = chosen;
  await next.unmount();

  // An event in somebody else's calendar can't be moved to another one.
  const foreign = await open('edit', family);
  await expect.poll(() => getRow(foreign.container)?.textContent).toBe('Семья');
  expect(getSelect(foreign.container)).toBeNull();
});
