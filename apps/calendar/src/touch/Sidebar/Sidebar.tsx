import { useReactiveVar } from '@apollo/client/react';
import clsx from 'clsx';
import { Suspense, useEffect, useState } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import { SIDEBAR_TEST_IDS } from '../../helpers/testIds/sidebar';
import { isSidebarOpen } from '../../hooks/sidebar';
import { isDeployDev } from '../../utils/buildOptions';
import { testIdProp } from '../../utils/testIds';
import { whenIdle } from '../whenIdle';
import { DevHeader } from './DevHeader';
import styles from './Sidebar.module.css';

const CalendarsPage = lazyComponent(() => import('../pages/CalendarsPage/CalendarsPage'));

/** Covers the page with the list of calendars while open. The list stays mounted when closed, to keep its state. */
export function Sidebar({ showTitle }: { showTitle: boolean }) {
  const isOpen = useReactiveVar(isSidebarOpen);
  const [isMounted, setIsMounted] = useState(isOpen);
  useEffect(() => whenIdle(() => setIsMounted(true)), []);
  if (isOpen && !isMounted) setIsMounted(true);

  // Otherwise, swiping over a short list scrolls the page behind it.
  useEffect(() => {
    document.body.style.overflow = isOpen ? 'hidden' : '';
  }, [isOpen]);

  return (
    <div className={clsx(styles.sidebar, !isOpen && styles.hidden)} {...testIdProp(SIDEBAR_TEST_IDS.sidebar)}>
      {isDeployDev() && <DevHeader />}
      {isMounted && (
        <Suspense>
          <CalendarsPage showTitle={showTitle} />
        </Suspense>
      )}
    </div>
  );
}
