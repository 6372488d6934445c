/*
 * Reports how the creation of an event ended: a success counter and a goal, with two more counters
 * if the event has a call, or a single rejection counter.
 */
import { EFormZorvanNames, EZorvanTFeatures, ZorvanCallNames } from '../../common/logger/counterNames';
import type { PageLogger } from '../../common/logger/Logger';
import type { FormSource } from '../../helpers/eventForm/FormSource';

export function createCompletedLog(logger: PageLogger, hasCall: boolean): void {
  logger.sendImmediately(EFormZorvanNames.successForm(EZorvanTFeatures.CREATE_FORM));
  if (hasCall) {
    logger.send(ZorvanCallNames.CREATE_EVENT_WITH_CALL);
    logger.send(ZorvanCallNames.CREATE_EVENT_WITH_CALL_NEW_FORM);
  }
  logger.sendToZelq({ type: 'reachGoal', goal: 'createEvent', value: 1 });
}

/**
 * The form's source goes along as `i`, which the success counter doesn't have.
 */
export const createErrorLog = (logger: PageLogger, source: FormSource): unknown =>
  logger.sendImmediately(EFormZorvanNames.rejectForm(EZorvanTFeatures.CREATE_FORM), { i: source });
