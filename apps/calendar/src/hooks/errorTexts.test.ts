/*
 * Checks which text the user sees for a failed save of an event or a calendar, and whether a retry
 * is offered. Event errors are matched by the messages of a GraphQL error, calendar errors by
 * `message` together with the people in `extraInfo.failedToAdd`.
 */
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { expect, test } from 'vitest';
import { createCalendarErrorText, editCalendarErrorText } from './calendars/calendarErrorTexts';
import { createErrorText, editErrorText } from './events/eventErrorTexts';

const makeError = (...messages: string[]) =>
  new CombinedGraphQLErrors({ errors: messages.map((message) => ({ message })) });
const noConnection = new Error('Network Error');
const notFound = 'event was not found by value ';

// Any message in the list may match, not just the first, but it must match in full: without its
// trailing space, or with "7" after it, the default text appears.
test.each([
  [undefined, 'Не смогли сохранить изменения'],
  [noConnection, 'Подключитесь к интернету, чтобы изменить событие'],
  [makeError('access denied', notFound), 'Событие не найдено'],
  [makeError(notFound.trim(), `${notFound}7`), 'Не смогли сохранить изменения'],
])('a failed change of an event, %s: %s', (error, text) => {
  expect(editErrorText.message(error)).toBe(text);
});

test('a failed creation shows the default message for any error message of the server', () => {
  expect(createErrorText.message(makeError(notFound))).toBe('Не смогли сохранить событие');
});

const members = (...names: string[]) => ({
  failedToAdd: names.map((name, index) => ({ name, email: `m${index}@example.com` })),
});
const partial = 'partial update of attendees';
const unknownMember = 'attendee was not found by value ';
const failed = { errorText: 'Не смогли сохранить календарь', allowRetry: true };

// `partial` must be the whole message, while `unknownMember` only has to begin it. Names are
// joined in lower case after the first letter; 40 letters are cut to 32 plus dots, and of seven
// people five are named and two counted. With nobody to name, the default text with a retry
// remains.
test.each([
  [createCalendarErrorText, undefined, failed],
  [
    createCalendarErrorText,
    noConnection,
    { errorText: 'Подключитесь к интернету, чтобы создать календарь', allowRetry: true },
  ],
  [
    createCalendarErrorText,
    { message: partial, extraInfo: members('', '') },
    { errorText: 'M0@example.com и m1@example.com пока не пользуются Календарем Quillon', allowRetry: false },
  ],
  [createCalendarErrorText, { message: `${partial}\nother`, extraInfo: members('Вера') }, failed],
  [
    createCalendarErrorText,
    { message: unknownMember, extraInfo: members('Вера') },
    { errorText: 'Вера пока не пользуется Календарем Quillon', allowRetry: false },
  ],
  [
    editCalendarErrorText,
    { message: `${unknownMember}\nother`, extraInfo: members('Я'.repeat(40)) },
    { errorText: `Я${'я'.repeat(31)}... пока не пользуется Календарем Quillon`, allowRetry: false },
  ],
  [
    editCalendarErrorText,
    { message: unknownMember, extraInfo: members('А', 'Б', 'В', 'Г', 'Д', 'Е', 'Ж') },
    { errorText: 'А, б, в, г, д и еще 2 пока не пользуются Календарем Quillon', allowRetry: false },
  ],
  [editCalendarErrorText, { message: unknownMember, extraInfo: members() }, failed],
  [editCalendarErrorText, { message: `other\n${unknownMember}`, extraInfo: members('Вера') }, failed],
])('a failed save of a calendar %#', (texts, error, expected) => {
  expect(texts.getErrorData(error)).toEqual(expected);
});
