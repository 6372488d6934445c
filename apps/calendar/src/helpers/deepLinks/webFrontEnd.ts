import { enumMember } from '../../utils/enumMember';
import { type CreateEventPayload, getCreateEventPayload } from './createEvent';
import { Action } from './enums';
import { getOpenEventPayload, type OpenEventPayload } from './openEvent';
import { getQueryParams, type QueryParams, setUrlParams } from './url';

/*
 * URLs of the web front end: the path contains the view and the day, the query what to open there. The touch client has
 * separate pages for that instead.
 */

export enum ViewMode {
  WEEK = 'week',
  MONTH = 'month',
  AGENDA = 'agenda',
}

const ACTION_PARAMS = [
  'action',
  'uid',
  'calendar',
  'recurrenceId',
  'title',
  'location',
  'from',
  'to',
  'description',
  'fullDay',
  'emails',
  'reactStatus',
  'recurrence',
  'reminders',
  'focus',
  'openSource',
  'createSource',
  'createContent',
  'call',
  'metric',
  'hiddenFields',
  'utm_campaign',
  'utm_medium',
  'utm_source',
  'utm_content',
];

interface ParsedQueryParams {
  openEventPayload?: OpenEventPayload;
  openEventParseError?: true;
  createEventPayload?: CreateEventPayload;
  createEventParseError?: boolean;
  openCalendarPayload?: { calendar: string };
  openCalendarParseError?: true;
  openImportLinkFormPayload?: true;
  actionParseError?: true;
}

export function getOpenCalendarPayload(queryParams: QueryParams): { calendar: string } {
  const { calendar } = queryParams;
  if (!calendar) {
    throw new Error('Incorrect open calendar action params');
  }
  return { ...queryParams, calendar };
}

/**
 * Returns the payload of the action that a deep link requests. An invalid link sets an error flag instead, except that
 * an event to create has both.
 */
export function getParsedQueryParams(queryParams: QueryParams): ParsedQueryParams {
  switch (queryParams.action) {
    case undefined:
    case '':
      return {};
    case Action.openEvent:
      try {
        return { openEventPayload: getOpenEventPayload(queryParams) };
      } catch {
        return { openEventParseError: true };
      }
    case Action.createEvent: {
      const createEventPayload = getCreateEventPayload(queryParams);
      return { createEventPayload, createEventParseError: createEventPayload.queryParseError };
    }
    case Action.openCalendar:
      try {
        return { openCalendarPayload: getOpenCalendarPayload(queryParams) };
      } catch {
        return { openCalendarParseError: true };
      }
    case Action.openImportCalendarLinkForm:
      return { openImportLinkFormPayload: true };
    default:
      return { actionParseError: true };
  }
}

/** Returns the view and the local date of a path, each null if it is missing or invalid. */
export function getParsedUrlParams(params: { view?: string; year?: string; month?: string; day?: string }) {
  const [year, month, day] = [Number(params.year), Number(params.month), Number(params.day)];
  const date = new Date(year, month - 1, day);
  const isRealDay = date.getMonth() === month - 1 && date.getDate() === day;
  return { date: isRealDay ? date : null, view: enumMember(ViewMode, params.view) ?? null };
}

/** Returns the view that the user chose last, by default the week. */
export function getViewMode(logger: { send(label: string): unknown }): ViewMode {
  try {
    return enumMember(ViewMode, localStorage.getItem('viewMode')) ?? ViewMode.WEEK;
  } catch {
    logger.send('get_view_mode_err');
    return ViewMode.WEEK;
  }
}

function getActionUrl(view: ViewMode, date: Date, params: object): string {
  const { pathname, search } = window.location;
  const day = `/${view}/${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()}/`;
  return setUrlParams(view === ViewMode.AGENDA ? pathname : day, { ...getQueryParams(search), ...params });
}

export const getOpenEventUrl = (
  view: ViewMode,
  date: Date,
  { uid, calendar, recurrenceId }: Pick<OpenEventPayload, 'uid' | 'calendar' | 'recurrenceId'>,
) => getActionUrl(view, date, { action: Action.openEvent, uid, calendar, recurrenceId });

export const getOpenCalendarUrl = (view: ViewMode, date: Date, calendar: string) =>
  getActionUrl(view, date, { action: Action.openCalendar, calendar });

/** Removes the parameters of a deep link from the query, once the link has been handled. */
export const resetQueryActionParams = (queryParams: QueryParams): QueryParams =>
  Object.fromEntries(Object.entries(queryParams).filter(([name]) => !ACTION_PARAMS.includes(name)));
