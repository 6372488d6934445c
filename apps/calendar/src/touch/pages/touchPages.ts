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
  /** Loads the page's code, where that is not part of the first script. */
  preload?: () => Promise<unknown>;
}

/** The router gives a page the parameters that its path names, so only here the types have to meet. */
const page = <Path extends string>(
  path: Path,
  Page: ComponentType<PageProps<StringRouteParams<Path>>>,
): TouchPage => ({ path, Page: Page as TouchPage['Page'] });

function laterPage<Path extends string>(
  path: Path,
  load: () => Promise<{ default: ComponentType<PageProps<StringRouteParams<Path>>> }>,
): TouchPage {
  const Page = lazyComponent(load);
  return { ...page(path, Page), preload: Page.preload };
}

const { templates } = touchRoutes;

/** Every page with the path on which it shows. The agenda is what people open: it comes with the first script. */
export const touchPages: readonly TouchPage[] = [
  laterPage(templates.create, () => import('./CreateEventPage/CreateEventPage')),
  laterPage(templates.edit, () => import('./EditEventPage/EditEventPage')),
  page(templates.agenda, AgendaPage),
  laterPage(templates.dayEvents, () => import('./DayEventsPage/DayEventsPage')),
  laterPage(templates.inbox, () => import('./InboxPage/InboxPage')),
  laterPage(templates.tutorial, () => import('./TutorialPage/TutorialPage')),
  page(templates.root, AgendaPage),
  laterPage(templates.notFound, () => import('./Page404/RedirectTo404Page')),
  laterPage(templates.createCalendar, () => import('./CreateCalendarPage/CreateCalendarPage')),
  laterPage(templates.editCalendar, () => import('./EditCalendarPage/EditCalendarPage')),
  laterPage(templates.importCalendarLink, () => import('./ImportCalendarLinkPage/ImportCalendarLinkPage')),
  laterPage(templates.importCalendar, () => import('./ImportCalendarPage/ImportCalendarPage')),
  laterPage(templates.createEventSuggestions, () => import('./TemplateEventsPage/TemplateEventsPage')),
];

/** Begins to load the code of the page at an address, so that it is there when the page is to be drawn. */
export function preloadPageAt(location: string): void {
  const [path] = location.split('?');
  for (const { path: template, preload } of touchPages) {
    const [fixedPart] = template.split('/:');
    if (`${path}/`.startsWith(`${fixedPart}/`)) preload?.();
  }
}

/** Loads what is missing of the other pages, one after another. */
export async function preloadPages(): Promise<void> {
  for (const { preload } of touchPages) await preload?.();
}
