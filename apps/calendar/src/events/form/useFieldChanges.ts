import type { Dispatch, SetStateAction } from 'react';
import { useMemo } from 'react';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';

/** One function for each field that the form's rows edit. They stay the same, so that unchanged rows are not drawn anew. */
export const useFieldChanges = (setState: Dispatch<SetStateAction<EventFormState>>) =>
  useMemo(() => {
    const merge = (change: Partial<EventFormState>) => setState((state) => ({ ...state, ...change }));
    return {
      merge,
      title: (title: string) => merge({ title }),
      description: (description: string) => merge({ description }),
      recurrence: (recurrence: EventFormState['recurrence']) => merge({ recurrence }),
      calendar: (calendar: EventFormState['calendar']) => merge({ calendar }),
      reminders: (reminders: EventFormState['reminders']) => merge({ reminders }),
      location: (description: string) =>
        setState((state) => ({ ...state, location: { ...state.location, description } })),
    };
  }, [setState]);
