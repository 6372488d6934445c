/*
 * Handles the choice of a recurrence option and the check of the current rule against a start, and
 * passes the results on to the legacy front end. Both read the form that is current when the
 * action arrives. A choice and a clearing are also reported as a change, a passed check isn't.
 */
import { RecurrenceFreq } from '@quillon/calendar-api';
import { isWeekend } from 'date-fns';
import { filter, map, mergeMap, of } from 'rxjs';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { isActionOf } from '../../utils/actions';
import { combineHandlers } from '../combineHandlers';
import type { StoreHandler } from '../StoreHandler';
import { getFormByType, isCreateForm } from '../selectors';
import { recurrenceActionCreators as creators } from './actions';
import { getLegacyRecurrence } from './legacyRecurrence';

const setRecurrenceValue: StoreHandler = (actions, states, { legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.setRecurrenceEvent)),
    map(({ payload }) => {
      legacyBrendleService.setRecurrence(getLegacyRecurrence(payload.key, payload.from));
      const { recurrenceOptions } = getFormByType(states.value);
      // Custom options are found here too; their interval and days are needed to build the rule.
      const selectedOption = recurrenceOptions.find(({ key }) => key === payload.key);
      return creators.recurrenceEvent({ ...payload, selectedOption });
    }),
  );

/** Whether a rule's weekdays may not fit the start: always in a monthly rule, at weekends also in a weekly one. */
const isOutdated = ({ freq, weekdays }: RecurrenceRule, from: Date): boolean =>
  Boolean(weekdays?.length) &&
  (freq === RecurrenceFreq.MONTHLY || (freq === RecurrenceFreq.WEEKLY && isWeekend(from)));

const setRecurrenceOptions: StoreHandler = (actions, states, { legacyBrendleService }) =>
  actions.pipe(
    filter(isActionOf(creators.checkValidRecurrenceEvent)),
    mergeMap(({ payload: from }) => {
      const { recurrence } = getFormByType(states.value);
      // Only a new event loses its rule. A weekly rule for Monday to Friday is cleared for a
      // Saturday and kept for a Tuesday; in the edit form it stays in both cases.
      if (isCreateForm(states.value) && isOutdated(recurrence, from)) {
        return of(creators.setLoading(false), creators.clearRecurence());
      }
      legacyBrendleService.setRecurrence(getLegacyRecurrence(recurrence, from));
      return of(creators.setLoading(false), creators.recurrenceEventValid());
    }),
  );

/**
 * The request setRecurrenceEvent is left out, because its answer recurrenceEvent would then report
 * the same choice twice.
 */
const recurrenceChangedEpic: StoreHandler = (actions) =>
  actions.pipe(
    filter(isActionOf(creators.clearRecurence, creators.recurrenceEvent)),
    map(() => creators.changed()),
  );

export const recurrenceEpic = combineHandlers(
  setRecurrenceValue,
  setRecurrenceOptions,
  recurrenceChangedEpic,
);
