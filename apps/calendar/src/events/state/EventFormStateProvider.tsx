import type { Placement } from '@quillon/korble/components/Overlay/placement';
import { createContext, type ReactNode, useContext, useState } from 'react';
import { ECallStages } from '../../helpers/eventForm/ECallStages';
import { useTimeZone } from '../../utils/useTimeZone';
import {
  type EventFormOperations,
  type EventFormValues,
  type InitialEventFormValues,
  makeEventFormOperations,
  makeEventFormValues,
} from './eventFormValues';
import { keepShownDates } from './keepShownDates';

interface EventFormConfig {
  /** Where the menu beside the buttons opens. */
  moreParamsMenuPlacement: Placement;
}

const defaultConfig: EventFormConfig = { moreParamsMenuPlacement: 'top' };

interface EventFormStateContextValue extends EventFormConfig, EventFormValues, EventFormOperations {
  /** No field is marked as invalid. */
  isValid: boolean;
  /** A file or a call link that the form shows isn't there yet, and an event saved now would miss it. */
  isIncomplete: boolean;
}

const EventFormStateContext = createContext<EventFormStateContextValue>({
  ...defaultConfig,
  ...makeEventFormValues(),
  mode: 'create',
  isValid: true,
  isIncomplete: false,
  ...makeEventFormOperations(() => {}),
});

interface EventFormStateProviderProps {
  children: ReactNode;
  /** Read once. */
  initialState?: InitialEventFormValues;
  config?: Partial<EventFormConfig>;
}

/** Keeps everything that one open event form knows. */
export function EventFormStateProvider({ children, initialState, config }: EventFormStateProviderProps) {
  const [values, setValues] = useState(() => makeEventFormValues(initialState));
  const [operations] = useState(() => makeEventFormOperations(setValues));
  const timeZone = useTimeZone();
  const [shownZone, setShownZone] = useState(timeZone);
  if (timeZone !== shownZone) {
    setShownZone(timeZone);
    setValues((current) => ({
      ...current,
      initialFormState: keepShownDates(current.initialFormState, shownZone),
      currentFormState: keepShownDates(current.currentFormState, shownZone),
    }));
  }
  const isValid = !Object.values(values.errors).some(Boolean);
  const isIncomplete = values.hasUnattachedFiles || values.currentFormState.callStage === ECallStages.FETCH;
  return (
    <EventFormStateContext
      value={{ ...defaultConfig, ...config, ...values, isValid, isIncomplete, ...operations }}
    >
      {children}
    </EventFormStateContext>
  );
}

/** The open form's state with all that changes it. It is a new record at every drawing of the provider. */
export const useEventFormState = () => useContext(EventFormStateContext);
