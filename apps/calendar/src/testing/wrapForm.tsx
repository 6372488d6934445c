import type { ComponentType, ReactNode } from 'react';
import { EventFormStateProvider } from '../events/state/EventFormStateProvider';
import type { EventFormState } from '../helpers/eventForm/EventFormState';

/** A test world in which that form is open. */
export const wrapForm =
  (World: ComponentType<{ children: ReactNode }>, eventFormState: EventFormState) =>
  ({ children }: { children: ReactNode }) => (
    <World>
      <EventFormStateProvider initialState={{ eventFormState }}>{children}</EventFormStateProvider>
    </World>
  );
