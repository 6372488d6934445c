import { useCallback } from 'react';
import { useLocation } from 'wouter';
import { getQueryParams } from '../helpers/deepLinks';
import { touchRoutes } from '../helpers/routes';
import { useOpenInHostView } from './useOpenInHostView';

interface OpenCreateEventFormOptions {
  /** The page has a view of the host's own already: the form takes its place there. */
  fromPopup?: boolean;
}

/** Opens the creation form with the given values. The page's launch parameters travel along and count more. */
export function useOpenCreateEventForm({ fromPopup }: OpenCreateEventFormOptions = {}) {
  const [, navigate] = useLocation();
  const openInHostView = useOpenInHostView();
  const openCreateEventForm = useCallback(
    (payload: object) => {
      const params = getQueryParams(window.location.search);
      const location = touchRoutes.create.getLocation({ ...payload, ...params });
      if (fromPopup) navigate(location);
      else openInHostView(location);
    },
    [fromPopup, navigate, openInHostView],
  );
  return { openCreateEventForm };
}
