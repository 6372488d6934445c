import { useReactiveVar } from '@apollo/client/react';
import { HiddenCalendarsUserQuery } from '@quillon/calendar-api';
import { useEffect, useState } from 'react';
import { useUser } from '../../user/useUser';
import { useVantrel } from '../useVantrel';
import { getHiddenCalendars, hiddenCalendars } from './CalendarsHiddenService';

/** The calendars that the user hides on this device. */
export function useHiddenCalendars() {
  const logger = useVantrel();
  const { user, loading, loaded, error } = useUser(HiddenCalendarsUserQuery, {
    onCompleted: (data) => logger.log.add('user_for_hidden_calendars', { user: data.user, error }),
  });
  const [isReading, setIsReading] = useState(true);

  useEffect(() => {
    let isCurrent = true;
    setIsReading(true);
    getHiddenCalendars(logger).then(() => {
      if (isCurrent) setIsReading(false);
    });
    return () => {
      isCurrent = false;
    };
  }, [user, logger]);

  return {
    hiddenCalendars: useReactiveVar(hiddenCalendars),
    loading: loading || isReading,
    // The list is stored on the device, so it is available even if the user can't be loaded.
    loaded: (loaded || Boolean(error)) && !isReading,
  };
}
