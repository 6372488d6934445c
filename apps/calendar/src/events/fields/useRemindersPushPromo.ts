/*
 * Adds analytics to the stored limits of the promotion, and tells which reminders it applies to.
 * `useUserPromoFlags` decides whether to show it and stores the counts.
 */
import { type ReminderRecord, ReminderType } from '@quillon/calendar-api';
import { useMemo, useRef } from 'react';
import { useVantrel } from '../../hooks/useVantrel';
import { useUserPromoFlags } from './useUserPromoFlags';

const isPush = ({ type }: Pick<ReminderRecord, 'type'>): boolean => type === ReminderType.push;

export const needShowReminderPulsar = isPush;

export const getReminderTooltipText = (reminder: Pick<ReminderRecord, 'type'>): string =>
  isPush(reminder) ? 'Уведомления календаря в приложении Почта Quillon' : '';

/** The promotion of push reminders, which is shown in two forms at most, and never again once the user has read it. */
export function useRemindersPushPromo() {
  const logger = useVantrel();
  const { needShow, onShow, onTargetComplete } = useUserPromoFlags({ flagName: 'push-reminder-promo' });
  // Lives as long as the mounted form, so each form counts once however many times `onShow` is
  // called. A ref doesn't cause a render.
  const isShowCounted = useRef(false);
  return useMemo(
    () => ({
      needShow,
      onShow: () => {
        if (isShowCounted.current) return;
        isShowCounted.current = true;
        onShow();
        logger.send('push_reminder_show_promo');
      },
      onTargetComplete: () => {
        // Needs no guard for the count, because repeated calls in one form store the same number.
        onTargetComplete();
        logger.send('push_reminder_show_tooltip');
      },
    }),
    [needShow, onShow, onTargetComplete, logger],
  );
}
