/*
 * Tells the user that the event can't be shown, logs the reason and connects the page to the host.
 * The button and the back action share one function, which leads to the agenda.
 */
import { useContext, useEffect } from 'react';
import { useLocation } from 'wouter';
import { Event404 } from '../../../components/Event404/Event404';
import { FullHeightContainer } from '../../../components/FullHeightContainer';
import { page404BridgeRoute, touchRoutes } from '../../../helpers/routes';
import { useBackPressed } from '../../../hooks/useBackPressed';
import { useRouteChanged } from '../../../hooks/useRouteChanged';
import { useToggleSidebar } from '../../../hooks/useToggleSidebar';
import { useVantrel } from '../../../hooks/useVantrel';
import { useAppConfiguration } from '../../../services/appConfiguration';
import { ThemeManagerContext } from '../../../theme/ThemeManagerContext';
import { isWebview } from '../../../utils/source';
import { useHideSpinner } from '../useHideSpinner';

/** Why there is no event to show. */
export enum eventErrors {
  /**
   * The values double as labels in the log, so changing one renames the logged event.
   */
  redirectTo404 = 'redirect_err',
  editEventPageError = 'edit_page_err',
}

interface Page404Props {
  errorType: eventErrors;
  error?: { message: string };
  /** Identifies the missing event. */
  errorData?: string;
}

export function Page404({ errorType, error, errorData }: Page404Props) {
  const { appearance } = useContext(ThemeManagerContext);
  const { source } = useAppConfiguration();
  const logger = useVantrel();
  const [, navigate] = useLocation();
  // Outside a web view, the default source would make the page wait for a host.
  const returnToAgenda = () =>
    navigate(touchRoutes.agenda.getLocation(undefined, appearance, isWebview(source) ? undefined : source));

  // Stays undefined without an error, whereas an error with an empty message gets the placeholder
  // text.
  const message = error && (error.message || 'empty error message');
  // Sends a general event and then one for the reason, with details only if `errorData` is given.
  // Depending on the message instead of the error object avoids logging again when a retry fails
  // with the same text.
  useEffect(() => {
    logger.send('edit_event_404');
    logger.send(
      errorType,
      errorData
        ? { rlog: errorType, rlog_message: { error: message ?? 'empty error message', errorData } }
        : undefined,
    );
  }, [message, errorType, errorData]);

  useRouteChanged(page404BridgeRoute);
  useToggleSidebar({ pageRoute: page404BridgeRoute });
  // `appearance` is a dependency because `returnToAgenda` puts it into the URL of the agenda.
  useBackPressed(false, returnToAgenda, [appearance]);
  useHideSpinner();
  return (
    <FullHeightContainer>
      <Event404 onReturnClick={returnToAgenda} />
    </FullHeightContainer>
  );
}
