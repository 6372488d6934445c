import type { DateRange } from '@quillon/calendar-api';
import type { Dispatch, SetStateAction } from 'react';
import { useMemo } from 'react';
import type { FormAttendee } from '../../helpers/attendees/FormAttendee';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';

/** Returns a setter for each field of the form. The setters are stable, so that unchanged rows don't re-render. */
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
      call: (call: string) => merge({ call }),
      callStage: (callStage: EventFormState['callStage']) => merge({ callStage }),
      cloudAttaches: (cloudAttaches: EventFormState['cloudAttaches']) => merge({ cloudAttaches }),
      attendees: (attendees: FormAttendee[], deletedAttendees: string[]) =>
        merge({ attendees, deletedAttendees }),
      /** Replaces the dates with a free slot that the user has selected. */
      slot: ({ from, to }: DateRange) => merge({ from, to, fullDay: false }),
      location: (description: string) =>
        setState((state) => ({ ...state, location: { ...state.location, description } })),
    };
  }, [setState]);
