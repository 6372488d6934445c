/*
 * Declares the shared BridgeRoute objects, which are built once when the module loads. One helper
 * covers pages with the calendar toolbar and reuses the name as routeName; the other covers pages
 * with a title and a back button.
 */
import { BridgeRoute } from './BridgeRoute';

const withToolbar = (name: string) => new BridgeRoute(name, { routeName: name, needCalendarToolbar: true });

const withTitle = (name: string, title: string) => new BridgeRoute(name, { title, showBackButton: true });

export const agendaRoute = withToolbar('agenda');
export const dayEventsBridgeRoute = withToolbar('day');
/**
 * Built directly because it mixes both option sets: it has a routeName like the toolbar pages, but
 * a title and a back button instead of the toolbar.
 */
export const inboxPageBridgeRoute = new BridgeRoute('inbox', {
  routeName: 'inbox',
  title: 'Приглашения',
  showBackButton: true,
});
export const createPageBridgeRoute = withTitle('create', 'Новое событие');
export const editPageBridgeRoute = withTitle('edit', 'Просмотр события');
export const page404BridgeRoute = withTitle('not_found', 'Просмотр события');
export const TUTORIAL_BRIDGE_ROUTE = withTitle('tutorial', 'Настройка календарей');
export const CreateCalendarBridgeRoute = withTitle('create/calendar', 'Новый календарь');
export const EditCalendarBridgeRoute = withTitle('edit/calendar', 'Настройки календаря');
export const ImportCalendarLinkBridgeRoute = withTitle('import/calendar', 'Импорт календаря');
/**
 * Has the same name as ImportCalendarLinkBridgeRoute, so the name alone cannot tell the two apart;
 * only the title differs.
 */
export const ImportCalendarBridgeRoute = withTitle('import/calendar', 'Настройки календаря');
export const templateEventsBridgeRoute = withTitle('template/events', 'Все шаблоны');
/** Sent to the host when the sidebar opens. */
export const calendarsPageBridgeRoute = withTitle('calendars', 'Настройка календарей');
