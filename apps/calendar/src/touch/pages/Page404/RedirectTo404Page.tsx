import { eventErrors, Page404 } from './Page404';

/** The page for events that are not there, when somebody is led to it by its address. */
export default function RedirectTo404Page() {
  return <Page404 errorType={eventErrors.redirectTo404} />;
}
