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

/** Everything that an open form remembers. */
export interface EventFormValues {
  mode?: FormType;
  /** The event as it was opened, or as it was last saved. */
  initialFormState: EventFormState;
  /** What the fields edit: each change is a new record. */
  currentFormState: EventFormState;
  /** Switches off what saves the form. Several writers set and clear it. */
  isDisabled: boolean;
  isChanged: boolean;
  /** The form lists a file that the event doesn't have: it is on its way to the cloud, or has failed. */
  hasUnattachedFiles: boolean;
  source?: FormSource;
  /** True marks a field as invalid. */
  errors: Partial<Record<EventFormErrors, boolean>>;
  /** Set by a refused save: from then on the call link shows its error. */
  isShowErrors: boolean;
  /** An answer that the reaction buttons give by themselves once the reminders are there. */
  reactStatusToAutoSelect?: AttendeeStatus.ACCEPTED | AttendeeStatus.DECLINED | AttendeeStatus.TENTATIVE;
  /** The form's reminders are settled. */
  remindersLoaded: boolean;
  autoFocusField?: AutoFocusField;
  isShowFreeBusyButton: boolean;
  attendeesLoadingStatus: AttendeesLoadingStatus;
  metrics?: CreationMetrics;
}

/** What a form begins with. An event that is given is both what was opened and what is edited. */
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
  /** Back to an untouched form. The event itself and its errors stay. */
  reset: () => void;
  /** An empty event in place of the edited one. */
  resetCurrentState: () => void;
  /** An empty event in place of the edited one and of the one that was opened. */
  resetFormState: () => void;
}

/** All operations on the values that `change` changes. */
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
