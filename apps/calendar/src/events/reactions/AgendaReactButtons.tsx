import { Suspense } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import type { AgendaEventItem } from '../../hooks/events/agenda/agendaItems';

const AgendaEventReactButtons = lazyComponent(() => import('./AgendaEventReactButtons'));

/** Keeps the room of the buttons, so that the list does not move when their code is there. */
const placeholder = <div style={{ height: 40 }} />;

/** The reaction buttons of a row, whose code comes behind the list's first painting. */
export const AgendaReactButtons = ({ event }: { event: AgendaEventItem }) => (
  <Suspense fallback={placeholder}>
    <AgendaEventReactButtons event={event} />
  </Suspense>
);
