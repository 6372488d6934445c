import { send } from '@quillon-core/bridge';
import { isToday, startOfToday } from 'date-fns';
import { useCallback, useContext, useEffect } from 'react';
import { useLocation } from 'wouter';
import { touchRoutes } from '../../../helpers/routes';
import { useVantrel } from '../../../hooks/useVantrel';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { getPlatform } from '../../../utils/source';
import { useAgenda } from './useAgenda';

/** The agenda of the touch client. It switches to the new day by itself, and tells the host when it is ready. */
export function useAgendaTouch(from: Date, to: Date) {
  const logger = useVantrel();
  const { appearance } = useContext(ThemeManagerContext);
  const [path, navigate] = useLocation();

  const onNewDay = useCallback(
    (today: Date) => navigate(touchRoutes.agenda.getLocation(today.getTime(), appearance), { replace: true }),
    [navigate, appearance],
  );
  // A new day may start while an event is open over the list, and a new time zone moves the list to another day.
  useEffect(() => {
    const { history } = window;
    if (isToday(from)) history.replaceState({ ...history.state, isToday: true }, '');
    else if (history.state?.isToday) onNewDay(startOfToday());
  }, [from, path]);
  const onFirstEventsReceived = () => {
    send('HideSpinner');
    logger.send(`agenda-hide_spinner-${getPlatform()}`);
  };
  return useAgenda({ from, to, onNewDay, onFirstEventsReceived });
}
