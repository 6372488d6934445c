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
  /** Placement of the menu next to the form's buttons. */
  moreParamsMenuPlacement: Placement;
}

const defaultConfig: EventFormConfig = { moreParamsMenuPlacement: 'top' };

interface EventFormStateContextValue extends EventFormConfig, EventFormValues, EventFormOperations {
  /** Whether no field is marked as invalid. */
  isValid: boolean;
  /** Whether a save would lose a listed file that isn't attached, or a call link that is still being created. */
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
  /** Only read on the first render. */
  initialState?: InitialEventFormValues;
  config?: Partial<EventFormConfig>;
}

/** Provides the state of an open event form. */
export function EventFormStateProvider({ children, initialState, config }: EventFormStateProviderProps) {
  const [values, setValues] = useState(() => makeEventFormValues(initialState));
  const [operations] = useState(() => makeEventFormOperations(setValues));
  const timeZone = useTimeZone();
  const [previousTimeZone, setPreviousTimeZone] = useState(timeZone);
  if (timeZone !== previousTimeZone) {
    setPreviousTimeZone(timeZone);
    setValues((current) => ({
      ...current,
      initialFormState: keepShownDates(current.initialFormState, previousTimeZone),
      currentFormState: keepShownDates(current.currentFormState, previousTimeZone),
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

/** Returns the state of the open form and its setters, as a new object on every render of the provider. */
export const useEventFormState = () => useContext(EventFormStateContext);
