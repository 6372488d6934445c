/** Maximum length of both titles together, in characters. */
const BUDGET = 40;
const SHORTEST_PART = 3;

/** Shortens a text with "...". Omits a word of which only one or two letters would be left. */
export function cutText(text: string, length: number): string {
  if (length >= text.length) return text;
  const head = text.slice(0, length);
  const lastSpace = head.search(/\s\S*$/);
  const isWordCut = /\S/.test(text.charAt(length));
  const isPartShort = lastSpace > 0 && head.length - lastSpace - 1 < SHORTEST_PART;
  return `${isWordCut && isPartShort ? head.slice(0, lastSpace) : head}...`;
}

/** Shortens both titles to fit the budget. The calendar gets a third of it, and each title what the other leaves. */
export function getIntersectingTitles(eventTitle: string, calendarTitle = '', budget = BUDGET) {
  const calendarShare = Math.min(Math.round(budget / 3), calendarTitle.length);
  const eventLength = Math.min(budget - calendarShare, eventTitle.length);
  const isEventWhole = eventLength === eventTitle.length;
  const calendarLength = isEventWhole ? Math.max(calendarShare, budget - eventLength) : calendarShare;
  return {
    eventTitleText: cutText(eventTitle, eventLength),
    calendarTitleText: cutText(calendarTitle, calendarLength),
  };
}
