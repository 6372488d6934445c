import type { AttendeeStatus } from '@quillon/calendar-api';
import type { Dispatch, SetStateAction } from 'react';
import type { AutoFocusField } from '../../helpers/deepLinks/enums';
import { type EventFormState, getDefaultFormState } from '../../helpers/eventForm/EventFormState';
import type { FormSource } from '../../helpers/eventForm/FormSource';
import type { FormType } from '../../helpers/eventForm/formActions';
import { AttendeesLoadingStatus, type EventFormErrors } from './enums';

/** Where a new event comes from. */
export interface CreationMetrics {
  create?: { createContent?: string };
}

/** The state of an open form. */
export interface EventFormValues {
  mode?: FormType;
  /** The event as it was opened, or as it was last saved. */
  initialFormState: EventFormState;
  /** The event as edited in the form. Each change creates a new object. */
  currentFormState: EventFormState;
  /** Disables the buttons that save the form. Set and cleared in several places. */
  isDisabled: boolean;
  isChanged: boolean;
  /** Whether any listed file is still loading or couldn't be attached. */
  hasUnattachedFiles: boolean;
  source?: FormSource;
  /** True marks a field as invalid. */
  errors: Partial<Record<EventFormErrors, boolean>>;
  /** Whether an invalid call link shows its error, e.g. after the user has tried to save the form. */
  isShowErrors: boolean;
  /** A response that the reaction buttons send automatically once the reminders are loaded. */
  reactStatusToAutoSelect?: AttendeeStatus.ACCEPTED | AttendeeStatus.DECLINED | AttendeeStatus.TENTATIVE;
  /** Whether the form has its initial reminders, which may be those of its calendar. */
  remindersLoaded: boolean;
  autoFocusField?: AutoFocusField;
  isShowFreeBusyButton: boolean;
  attendeesLoadingStatus: AttendeesLoadingStatus;
  metrics?: CreationMetrics;
}

/** The initial values of a form. `eventFormState` is used for both the initial and the current state. */
export interface InitialEventFormValues {
  eventFormState?: EventFormState;
  autoFocusField?: AutoFocusField;
  metrics?: CreationMetrics;
}

export const makeEventFormValues = ({
  eventFormState,
  autoFocusField,
  metrics,
}: InitialEventFormValues = {}): EventFormValues => ({
  initialFormState: eventFormState ?? getDefaultFormState(),
  currentFormState: eventFormState ?? getDefaultFormState(),
  isDisabled: false,
  isChanged: false,
  hasUnattachedFiles: false,
  errors: {},
  isShowErrors: false,
  remindersLoaded: false,
  autoFocusField,
  isShowFreeBusyButton: true,
  attendeesLoadingStatus: AttendeesLoadingStatus.INITIAL,
  metrics,
});

/** One setter for each value. Each takes the new value, or a function of the previous one. */
export type EventFormSetters = {
  [Name in keyof EventFormValues as `set${Capitalize<Name>}`]-?: Dispatch<
    SetStateAction<EventFormValues[Name]>
  >;
};

export interface EventFormOperations extends EventFormSetters {
  /** Resets the form to untouched, but keeps the event and its errors. */
  reset: () => void;
  /** Replaces the edited event with an empty one. */
  resetCurrentState: () => void;
  /** Replaces both the edited and the initial event with an empty one. */
  resetFormState: () => void;
}

/** Creates the operations, which update the values by calling `change`. */
export function makeEventFormOperations(
  change: (update: (values: EventFormValues) => EventFormValues) => void,
): EventFormOperations {
  const set =
    <Name extends keyof EventFormValues>(name: Name) =>
    (action: SetStateAction<EventFormValues[Name]>) =>
      change((values) => {
        const next = typeof action === 'function' ? action(values[name]) : action;
        return Object.is(next, values[name]) ? values : { ...values, [name]: next };
      });
  const merge = (make: () => Partial<EventFormValues>) => () =>
    change((values) => ({ ...values, ...make() }));
  return {
    setMode: set('mode'),
    setInitialFormState: set('initialFormState'),
    setCurrentFormState: set('currentFormState'),
    setIsDisabled: set('isDisabled'),
    setIsChanged: set('isChanged'),
    setHasUnattachedFiles: set('hasUnattachedFiles'),
    setSource: set('source'),
    setErrors: set('errors'),
    setIsShowErrors: set('isShowErrors'),
    setReactStatusToAutoSelect: set('reactStatusToAutoSelect'),
    setRemindersLoaded: set('remindersLoaded'),
    setAutoFocusField: set('autoFocusField'),
    setIsShowFreeBusyButton: set('isShowFreeBusyButton'),
    setAttendeesLoadingStatus: set('attendeesLoadingStatus'),
    setMetrics: set('metrics'),
    reset: merge(() => ({
      source: undefined,
      isDisabled: false,
      isShowErrors: false,
      isChanged: false,
      autoFocusField: undefined,
      remindersLoaded: false,
      attendeesLoadingStatus: AttendeesLoadingStatus.INITIAL,
    })),
    resetCurrentState: merge(() => ({ currentFormState: getDefaultFormState() })),
    resetFormState: merge(() => ({
      currentFormState: getDefaultFormState(),
      initialFormState: getDefaultFormState(),
    })),
  };
}
