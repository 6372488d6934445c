/*
 * Defines the actions that open a new event's form with initial values and report whether the
 * event could be created.
 */
import type { ReminderRecord } from '@quillon/calendar-api';
import type { DateValues } from '../../helpers/events/prepareDateValues';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { createAction } from '../../utils/actions';
import { ECreateEventsActions } from '../eventActionTypes';

/** The initial values of a new event's form. */
export interface CreateRenderPayload extends DateValues {
  /**
   * From here on the fields are optional. One that is left out, or an empty text, adds no action
   * when the form is filled, so that part of the form isn't touched.
   */
  title?: string;
  description?: string;
  location?: string;
  emails?: string[];
  reminders?: ReminderRecord[];
  recurrence?: RecurrenceRule;
}

export const createEventRender = createAction(
  ECreateEventsActions.CREATE_RENDER,
  (payload: CreateRenderPayload) => payload,
);
export const createEventSucceed = createAction(ECreateEventsActions.CREATE_SUCCEEDED);
export const createEventFailed = createAction(ECreateEventsActions.CREATE_FAILED);
