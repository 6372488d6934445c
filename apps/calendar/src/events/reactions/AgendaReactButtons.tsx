import { Suspense } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';

const AgendaEventReactButtons = lazyComponent(() => import('./AgendaEventReactButtons'));

/** Reserves space for the buttons, so that the list doesn't move when their code has loaded. */
const placeholder = <div style={{ height: 40 }} />;

/** The reaction buttons of a row. Their code is loaded lazily, so that it doesn't delay the list's first paint. */
export const AgendaReactButtons = ({ event }: { event: AgendaEventItem }) => (
  <Suspense fallback={placeholder}>
    <AgendaEventReactButtons event={event} />
  </Suspense>
);
