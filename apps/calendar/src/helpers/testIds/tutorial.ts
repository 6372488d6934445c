/**
 * Builds the id of a calendar row, which the tutorial and the subscription ids share along with
 * "finish" and "skip".
 */
const calendar = (uid: string) => `calendar-${uid}`;

export const TUTORIAL_TEST_IDS = { tutorial: 'tutorial', finish: 'finish', skip: 'skip', calendar };

export const CALENDAR_SUBSCRIPTION_TEST_IDS = {
  cal_subs: 'cal-subs',
  finish: 'finish',
  skip: 'skip',
  calendar,
};
