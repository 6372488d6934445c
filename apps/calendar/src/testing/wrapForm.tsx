import type { ComponentType, ReactNode } from 'react';
import { EventFormStateProvider } from '../events/state/EventFormStateProvider';
import type { EventFormState } from '../helpers/eventForm/EventFormState';

/** Returns a wrapper component that provides a test world and the state of an open event form. */
export const wrapForm =
  (World: ComponentType<{ children: ReactNode }>, eventFormState: EventFormState) =>
  ({ children }: { children: ReactNode }) => (
    <World>
      <EventFormStateProvider initialState={{ eventFormState }}>{children}</EventFormStateProvider>
    </World>
  );
