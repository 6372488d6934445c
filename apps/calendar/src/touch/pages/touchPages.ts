import type { ComponentType } from 'react';
import type { DefaultParams, StringRouteParams } from 'wouter';
import { lazyComponent } from '../../components/lazyComponent';
import { touchRoutes } from '../../helpers/routes';
import AgendaPage from './AgendaPage/AgendaPage';
import type { DayEventsPageScrollPositions } from './DayEventsPage/DayEventsPageScrollPositions';

interface PageProps<Params> {
  /** The parameters in the page's path. */
  params: Params;
  scrollPositions: DayEventsPageScrollPositions;
}

interface TouchPage {
  path: string;
  Page: ComponentType<PageProps<DefaultParams>>;
  /** Loads the code of the page. Absent if the code is part of the first script. */
  preload?: () => Promise<unknown>;
}

/** The router passes a page the parameters of its path, so only this function needs a type assertion. */
const page = <Path extends string>(
  path: Path,
  Page: ComponentType<PageProps<StringRouteParams<Path>>>,
): TouchPage => ({ path, Page: Page as TouchPage['Page'] });

function lazyPage<Path extends string>(
  path: Path,
  load: () => Promise<{ default: ComponentType<PageProps<StringRouteParams<Path>>> }>,
): TouchPage {
  const Page = lazyComponent(load);
  return { ...page(path, Page), preload: Page.preload };
}

const { templates } = touchRoutes;

/** All pages and their paths. The agenda is part of the first script, because users open it first. */
export const touchPages: readonly TouchPage[] = [
  lazyPage(templates.create, () => import('./CreateEventPage/CreateEventPage')),
  lazyPage(templates.edit, () => import('./EditEventPage/EditEventPage')),
  page(templates.agenda, AgendaPage),
  lazyPage(templates.dayEvents, () => import('./DayEventsPage/DayEventsPage')),
  lazyPage(templates.inbox, () => import('./InboxPage/InboxPage')),
  lazyPage(templates.tutorial, () => import('./TutorialPage/TutorialPage')),
  page(templates.root, AgendaPage),
  lazyPage(templates.notFound, () => import('./Page404/RedirectTo404Page')),
  lazyPage(templates.createCalendar, () => import('./CreateCalendarPage/CreateCalendarPage')),
  lazyPage(templates.editCalendar, () => import('./EditCalendarPage/EditCalendarPage')),
  lazyPage(templates.importCalendarLink, () => import('./ImportCalendarLinkPage/ImportCalendarLinkPage')),
  lazyPage(templates.importCalendar, () => import('./ImportCalendarPage/ImportCalendarPage')),
  lazyPage(templates.createEventSuggestions, () => import('./TemplateEventsPage/TemplateEventsPage')),
];

/** Starts loading the code of the page at a URL, so that it is ready when the page renders. */
export function preloadPageAt(location: string): void {
  const [path] = location.split('?');
  for (const { path: template, preload } of touchPages) {
    const [fixedPart] = template.split('/:');
    if (`${path}/`.startsWith(`${fixedPart}/`)) preload?.();
  }
}

/** Loads the code of the remaining pages, one after another. */
export async function preloadPages(): Promise<void> {
  for (const { preload } of touchPages) await preload?.();
}
