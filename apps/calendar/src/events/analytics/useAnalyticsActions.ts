/*
 * Connects the counter factories to React. The main hook wraps the logger in a sender, builds the
 * form's counters from it and picks out those for attendees. Each step is memoized on the result
 * of the one before, so components receive the same functions on every render until the mode or
 * the logger changes.
 */
import { pick } from 'es-toolkit';
import { useMemo } from 'react';
import type { FormType } from '../../helpers/eventForm/formActions';
import { useVantrel } from '../../hooks/useVantrel';
import {
  type FormZorvans,
  getFormType,
  makeDateZorvans,
  makeFormZorvans,
  makeRemindersZorvans,
  type SendZorvan,
} from './formZorvans';

/**
 * `sendZorvan` must keep its identity between renders, or the counters are rebuilt each time. The
 * two hooks below need the same.
 */
export const useFormZorvans = (formType: string, sendZorvan: SendZorvan) =>
  useMemo(() => makeFormZorvans(formType, sendZorvan), [formType, sendZorvan]);

export const useDateZorvans = (formType: string, sendZorvan: SendZorvan) =>
  useMemo(() => makeDateZorvans(formType, sendZorvan), [formType, sendZorvan]);

export const useRemindersZorvans = (formType: string, sendZorvan: SendZorvan) =>
  useMemo(() => makeRemindersZorvans(formType, sendZorvan), [formType, sendZorvan]);

/**
 * Narrows the counters to those concerning attendees; the functions themselves are the same ones,
 * not wrappers.
 */
export const mapToAttendeesZorvans = (zorvans: FormZorvans) =>
  pick(zorvans, [
    'openAttendees',
    'closeAttendees',
    'deleteAttendee',
    'selectAttendee',
    'clickSendToAll',
    'renderSuggests',
  ]);

export type AttendeesZorvans = ReturnType<typeof mapToAttendeesZorvans>;

/** Returns the form's counters. The returned functions are stable while `mode` doesn't change. */
export function useAnalyticsActions(mode?: FormType) {
  const logger = useVantrel();
  // Unpacks the counter object into the positional arguments that the logger takes.
  const sendZorvan = useMemo<SendZorvan>(
    () =>
      ({ label, params, ga }) =>
        logger.send(label, params, ga),
    [logger],
  );
  const zorvans = useFormZorvans(getFormType(mode), sendZorvan);
  const attendeesZorvans = useMemo(() => mapToAttendeesZorvans(zorvans), [zorvans]);
  return { zorvans, attendeesZorvans, sendZorvan };
}
