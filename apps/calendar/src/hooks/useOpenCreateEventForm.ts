import { useCallback } from 'react';
import { useLocation } from 'wouter';
import { getQueryParams } from '../helpers/deepLinks';
import { touchRoutes } from '../helpers/routes';
import { isOpenedInPlace } from '../utils/firstEntry';
import { useOpenInHostView } from './useOpenInHostView';

interface OpenCreateEventFormOptions {
  /** Set if the page is already in a popup of the host. The form then replaces the page in that popup. */
  fromPopup?: boolean;
}

/** Opens the creation form with the given values and the current URL parameters, which take precedence. */
export function useOpenCreateEventForm({ fromPopup }: OpenCreateEventFormOptions = {}) {
  const [, navigate] = useLocation();
  const openInHostView = useOpenInHostView();
  const openCreateEventForm = useCallback(
    (payload: object) => {
      const params = getQueryParams(window.location.search);
      const location = touchRoutes.create.getLocation({ ...payload, ...params });
      if (fromPopup) navigate(location, { state: { isInPlace: isOpenedInPlace() } });
      else openInHostView(location);
    },
    [fromPopup, navigate, openInHostView],
  );
  return { openCreateEventForm };
}
