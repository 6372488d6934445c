/*
 * Holds the path templates of the pages next to the functions that fill them in. Each getLocation
 * writes path parameters into the path itself and leaves the query to setUrlParams, except where a
 * page has no query. The literal paths in these functions repeat the templates, so a changed path
 * has to be changed in both places.
 */
import { Source } from '../../utils/source';
import { getCreateEventQueryParams, setUrlParams } from '../deepLinks';

/** The value of a URL parameter. Launch parameters are passed on as they were parsed, so they can be any JSON value. */
type Param = string | number | boolean | object | null | undefined;
type Params = Readonly<Record<string, unknown>>;

/**
 * isFormOpen compares create and edit, as prefixes, with a lowercased pathname, so these two have
 * to stay in lower case.
 */
const templates = {
  root: '/',
  create: '/create',
  inbox: '/inbox',
  edit: '/edit',
  agenda: '/agenda/:from',
  dayEvents: '/day/:year/:month/:day',
  tutorial: '/tutorial',
  notFound: '/404',
  createCalendar: '/calendar/create',
  editCalendar: '/calendar/edit/:uid',
  importCalendarLink: '/calendar/importLink',
  importCalendar: '/calendar/import/:url',
  createEventSuggestions: '/templateEvents/:date',
} as const;

/**
 * The path templates of the pages, and the functions that build their URLs. Where these accept a `source`, it is
 * "superapp" by default, and left out if it is null.
 */
export class TouchRoutes {
  readonly templates = templates;

  readonly root = {
    templatePath: templates.root,
    // The default source applies only to undefined. An explicit null gets past it and reaches
    // setUrlParams, which leaves the parameter out.
    getLocation: (theme?: Param, source: Param = Source.SUPERAPP) => setUrlParams('/', { theme, source }),
  };

  readonly create = {
    templatePath: templates.create,
    // The payload is converted to query parameters first: a start of new Date(0) becomes an ISO
    // string, while an empty title and a false fullDay do not appear in the URL.
    getLocation: (params: object = {}) => setUrlParams('/create', getCreateEventQueryParams(params)),
  };

  readonly inbox = { templatePath: templates.inbox, getLocation: () => '/inbox' };

  readonly edit = {
    templatePath: templates.edit,
    // Taking source out of the other parameters and adding it back puts it last in the query,
    // wherever the caller had it.
    getLocation: ({ source = Source.SUPERAPP, ...params }: Params) =>
      setUrlParams('/edit', { ...params, source }),
  };

  readonly agenda = {
    templatePath: templates.agenda,
    // The default start is evaluated on each call, so it is the current time in milliseconds and
    // not the time when the module was loaded.
    getLocation: (from = Date.now(), theme?: Param, source: Param = Source.SUPERAPP) =>
      setUrlParams(`/agenda/${from}`, { theme, source }),
  };

  readonly dayEvents = {
    templatePath: templates.dayEvents,
    // Uses the local calendar day without zero padding, and adds 1 because getMonth counts from
    // zero.
    getLocation: (date: Date, theme?: Param, source: Param = Source.SUPERAPP) =>
      setUrlParams(`/day/${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()}`, { theme, source }),
  };

  readonly tutorial = {
    templatePath: templates.tutorial,
    // A false value is still written, as /tutorial?settings=false.
    getLocation: (settings: boolean) => setUrlParams('/tutorial', { settings }),
  };

  readonly notFound = {
    templatePath: templates.notFound,
    getLocation: (theme?: Param) => setUrlParams('/404', { theme }),
  };

  readonly createCalendar = {
    templatePath: templates.createCalendar,
    getLocation: (theme?: Param) => setUrlParams('/calendar/create', { theme }),
  };

  readonly editCalendar = {
    templatePath: templates.editCalendar,
    // Encoding keeps the uid in one path segment: "a/b" becomes "a%2Fb". getLastPathParam reverses
    // exactly one encoding, so do not encode the uid before passing it in.
    getLocation: (uid: string, theme?: Param) =>
      setUrlParams(`/calendar/edit/${encodeURIComponent(uid)}`, { theme }),
  };

  readonly importCalendarLink = {
    templatePath: templates.importCalendarLink,
    getLocation: (theme?: Param) => setUrlParams('/calendar/importLink', { theme }),
  };

  readonly importCalendar = {
    templatePath: templates.importCalendar,
    getLocation: (url: string, theme?: Param) =>
      setUrlParams(`/calendar/import/${encodeURIComponent(url)}`, { theme }),
  };

  readonly createEventSuggestions = {
    templatePath: templates.createEventSuggestions,
    // Unlike dayEvents, this passes the exact moment in milliseconds, time of day included.
    getLocation: (date: Date) => `/templateEvents/${date.getTime()}`,
  };
}

export const touchRoutes = new TouchRoutes();
