/*
 * Checks how test ids are put together from prefixes, a kebab-case id and a value, and that the
 * selectors match them. The table builder and the helpers for a single id treat empty prefixes
 * differently, so they are compared side by side.
 */
import { expect, test } from 'vitest';
import {
  buttonTI,
  inputTI,
  makeTestIdCreator,
  makeTestIdSelectors,
  makeTestIds,
  simpleTIP,
  testIdProp,
} from './testIds';

test('makeTestIds converts ids to kebab case, but not prefixes and values', () => {
  const popup = makeTestIds(
    ['container', 'confirmButton', 'cal_subs', 'date-picker'],
    ['reactEventButton'],
    ['popUp'],
  );
  expect(popup).toMatchObject({
    container: 'popUp-container',
    confirmButton: 'popUp-confirm-button',
    cal_subs: 'popUp-cal-subs',
    'date-picker': 'popUp-date-picker',
  });
  expect(popup.reactEventButton('ABC d')).toBe('popUp-react-event-button-ABC d');
  // With the same name in both lists, the maker is written to the table later and replaces the
  // plain id.
  expect(makeTestIds(['finish'], ['finish']).finish(7)).toBe('finish-7');

  const selectors = makeTestIdSelectors(popup);
  expect(selectors.container).toBe('[data-test-id="popUp-container"]');
  expect(selectors.reactEventButton(7)).toBe('[data-test-id="popUp-react-event-button-7"]');
});

test('only the single-id builders drop empty prefixes', () => {
  // An empty prefix still adds its hyphen: "popup" and "" give "popup-", and the id then makes
  // "popup--container".
  expect(makeTestIds(['container'], [], ['popup', '']).container).toBe('popup--container');
  expect(makeTestIdCreator('checkbox', ['sidebar', '', 'calendar'])('#FFF')).toBe(
    'sidebar-calendar-checkbox-#FFF',
  );
  // The name is a prefix here, so `delete_button` keeps its underscore. An empty or absent name
  // leaves the bare id.
  expect([inputTI('title'), inputTI(''), buttonTI('delete_button'), buttonTI()]).toEqual([
    'title-input',
    'input',
    'delete_button-button',
    'button',
  ]);
  // Here the name is the id itself, so it is converted.
  expect(simpleTIP('returnButton')).toEqual({ 'data-test-id': 'return-button' });
  expect(testIdProp()).toEqual({});
});
