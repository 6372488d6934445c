import { send } from '@quillon-core/bridge';
import { Suspense, useEffect, useRef, useState } from 'react';
import { Route, useLocation, useSearch } from 'wouter';
import { Helmet } from '../components/Helmet';
import { useStepBack } from '../hooks/useStepBack';
import { useVantrel } from '../hooks/useVantrel';
import { getPlatform, isWebview } from '../utils/source';
import { getUrlParams } from '../utils/urlParams';
import { Hooks } from './Hooks';
import './page.css';
import { DayEventsPageScrollPositions } from './pages/DayEventsPage/DayEventsPageScrollPositions';
import { preloadPages, touchPages } from './pages/touchPages';
import { BehindSidebar } from './Sidebar/BehindSidebar';
import { Sidebar } from './Sidebar/Sidebar';
import { openHostGate } from './steps/openHostGate';
import styles from './Touch.module.css';
import { whenIdle } from './whenIdle';

/** Handles the back button while the code of a page is loading. The previous page is still mounted, but hidden. */
function PendingPage() {
  useStepBack();
  return null;
}

function Pages() {
  // Pages read the query themselves, so they have to re-render even if only the query changes.
  useSearch();
  // While the code of a page is loading, routes don't notice that the user has gone back.
  useLocation();
  const [scrollPositions] = useState(() => new DayEventsPageScrollPositions());
  const isFirstPageShown = useRef(false);
  return (
    <Suspense fallback={isFirstPageShown.current && <PendingPage />}>
      {touchPages.map(({ path, Page }) => (
        <Route key={path} path={path}>
          {(params) => <Page params={params} scrollPositions={scrollPositions} />}
        </Route>
      ))}
      {/* After the pages and in the same Suspense boundary, so that it waits for the code of the first page. */}
      <HostGate
        onOpen={() => {
          isFirstPageShown.current = true;
        }}
      />
    </Suspense>
  );
}

/** Starts sending messages to the host once the first page has rendered: first "onAppLoaded", then the queued ones. */
function HostGate({ onOpen }: { onOpen: () => void }) {
  const loggerService = useVantrel();
  useEffect(() => {
    onOpen();
    openHostGate();
    const startName = `app_start-${getPlatform()}`;
    send('SendLog', startName);
    loggerService.send(startName);
    return whenIdle(preloadPages);
  }, []);
  return null;
}

/** The root component. Renders the page of the current URL and everything that all pages share. */
export function Touch() {
  const [isHosted] = useState(() => isWebview(getUrlParams(window.location.href).source));
  return (
    <>
      {!isHosted && <Helmet />}
      <div className={styles.touch}>
        <Hooks />
        <BehindSidebar>
          <Pages />
        </BehindSidebar>
        <Sidebar showTitle={!isHosted} />
      </div>
    </>
  );
}
