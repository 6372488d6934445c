import { type SyntheticEvent, useCallback } from 'react';
import { useLocation } from 'wouter';
import { isControlElement } from '../../helpers/isControlElement';
import { touchRoutes } from '../../helpers/routes';
import { getUrlParams } from '../../utils/urlParams';
import type { AgendaEventItem } from './agenda/agendaItems';

/** Opens the event of a tapped row, and keeps the current URL parameters. Ignores taps on buttons and links. */
export function useOpenAgendaEvent() {
  const [, navigate] = useLocation();
  return useCallback(
    (
      { uid, calendar, recurrenceId }: Pick<AgendaEventItem, 'uid' | 'calendar' | 'recurrenceId'>,
      { target }: Pick<SyntheticEvent, 'target'>,
    ) => {
      if (isControlElement(target)) return;
      const params = getUrlParams(window.location.href);
      navigate(touchRoutes.edit.getLocation({ ...params, uid, calendar, recurrenceId }));
    },
    [navigate],
  );
}
