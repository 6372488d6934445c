import { eventErrors, Page404 } from './Page404';

/** The page for missing events, if it is opened by its own URL. */
export default function RedirectTo404Page() {
  return <Page404 errorType={eventErrors.redirectTo404} />;
}
