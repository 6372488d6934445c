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

/** Answers the back button while the code of a page is on its way: the page before it is there, but hidden. */
function PendingPage() {
  useStepBack();
  return null;
}

function Pages() {
  // Pages read the query themselves: they are drawn again when only that changes, too.
  useSearch();
  // While the code of a page is on its way, routes do not notice that somebody has gone back.
  useLocation();
  const [scrollPositions] = useState(() => new DayEventsPageScrollPositions());
  const isFirstShown = useRef(false);
  return (
    <Suspense fallback={isFirstShown.current && <PendingPage />}>
      {touchPages.map(({ path, Page }) => (
        <Route key={path} path={path}>
          {(params) => <Page params={params} scrollPositions={scrollPositions} />}
        </Route>
      ))}
      {/* Behind the pages, in their boundary: so it waits for the first one, whose code may still be loading. */}
      <HostGate
        onOpen={() => {
          isFirstShown.current = true;
        }}
      />
    </Suspense>
  );
}

/** Lets everything out to the host, "onAppLoaded" first. What the first page had to say before has waited. */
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

/** The root component: the page of the current address, and what all pages share. */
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
