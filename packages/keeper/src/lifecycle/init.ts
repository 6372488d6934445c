import { type ApiSettings, initApi } from '../http/apiSettings';
import { onPageEvent, pageDocument } from '../platform/page';
import { perfNow } from '../platform/perfNow';
import { type CounterInstance, getVantrel, setVantrel } from '../reporter/counterInstance';
import { vantrelReporter } from '../reporter/vantrelReporter';
import { setTimespentsConfig, type TimespentInit } from '../timespent/timespent';
import { system, systemSend } from '../timing/system';
import type { KeeperAddon } from '../timing/types';
import { initScript } from '../traffic/initScript';
import { initTraffic, type TrafficOptions } from '../traffic/traffic';
import { reportClose, reportUnload, reportVisibility } from './pageReports';
import { pageState } from './pageState';
import { pkg, semverToNumber } from './pkg';
import { watchReadyTimeout } from './readyTimeout';
import { getTotalMetrics } from './scores';
import { initUserKeeper } from './userKeeper';

const APP_READY_TIMEOUT = 60000;

export interface KeeperInitOptions {
  /** The counter client that sends the metrics. */
  vantrel?: CounterInstance;
  /** Additional addons for `system`. */
  systemAddons?: readonly KeeperAddon[];
  /** In ms. If `appReady` hasn't been called by then, that is reported; 0 disables the report. */
  appReadyTimeout?: number;
  api?: Partial<ApiSettings>;
  traffic?: TrafficOptions;
  timespent?: TimespentInit;
  /** Counts scripts that were loaded without a cross-origin attribute. */
  checkCrossOrigin?: boolean;
  /** In ms. Closing the page earlier counts as a fast close. */
  fastCloseLimit?: number;
}

let initialised = false;

const sendInit = (): void => {
  const now = perfNow();
  systemSend('pk-init', 0, now, {
    [`ver_${semverToNumber(pkg.v) || -1}`]: [0, 1],
    ...getTotalMetrics(now),
    [`tab_${pageDocument.visibilityState}`]: [0, 1],
  });
};

const start = (options: KeeperInitOptions): void => {
  setVantrel(options.vantrel);
  system.addons.push(vantrelReporter(), ...(options.systemAddons ?? []));
  sendInit();

  initApi(options.api);
  initUserKeeper();
  pageState.sendReadyTraffic = initTraffic(options.traffic);
  setTimespentsConfig(options.timespent);
  if (options.checkCrossOrigin) initScript();

  onPageEvent('unload', reportUnload);
  onPageEvent('beforeunload', reportUnload);
  reportVisibility();
  onPageEvent('visibilitychange', reportVisibility, { capture: true });
  onPageEvent('beforeunload', () => reportClose(options.fastCloseLimit));
  watchReadyTimeout(options.appReadyTimeout ?? APP_READY_TIMEOUT);
};

const reportFailure = (error: unknown): void => {
  const counter = getVantrel();
  const { message = String(error), stack } = Object(error) as Partial<Error>;
  counter?.send('pk-init-fail', {
    rlog: 'pk-init-fail',
    rlog_message: {
      ...counter.getConfig?.().defaultParams,
      ...Object(error),
      message,
      ...(stack ? { stack } : {}),
    },
  });
};

/** Connects the keeper to the counters and starts its reports, once per page. Never throws. */
export const init = (options: KeeperInitOptions = {}): void => {
  if (initialised) return;
  initialised = true;
  try {
    start(options);
  } catch (error) {
    try {
      reportFailure(error);
    } catch {
      // The counter client has failed as well, so the error can't be reported.
    }
  }
};
