import axios from 'axios';
import { initQuillonCoreDashboard } from '../../common/coreLogger/initQuillonCoreDashboard';
import { initQuillonCoreLogger } from '../../common/coreLogger/initQuillonCoreLogger';
import { LoggerService } from '../../common/logger/LoggerService';
import { releaseDetectorService } from '../../common/releaseDetector/releaseDetectorService';
import { TransportService } from '../../common/transport/TransportService';
import { isFormOpen } from '../../helpers/routes';
import { buildValues } from '../../utils/buildOptions';

interface CoreServicesOptions {
  email: string;
  source: string;
  loggerParams: { projectName: string; consoleLogging: boolean; zelqProjectId?: string };
}

/** Starts checking for new builds. The page reloads when there is one, unless the user is filling in a form. */
function startReleaseDetector(metrics: LoggerService): void {
  // If the new build has replaced the form's scripts, the page stays empty, and only a reload helps.
  // biome-ignore lint/performance/useDomNodeTextContent: `textContent` includes hidden pages
  const isPageEmpty = () => !document.body.innerText.trim();
  releaseDetectorService.addCanReloadCondition(() => !isFormOpen() || isPageEmpty());
  // The user may leave the form while offline, and reloading would then result in an empty page.
  releaseDetectorService.addCanReloadCondition(() => navigator.onLine);
  releaseDetectorService.setOptions({
    info: { build: buildValues.build, buildTime: buildValues.buildTime },
    manifestUrl: '/asset-manifest.json',
    polling: { visible: { minFrequency: 300_000 }, hidden: { minFrequency: 30_000 } },
    metrics,
    updateOnVisibilityChange: { hidden: true },
    verbose: window.location.href.includes('release-detector'),
  });
}

/** Creates the services that all others depend on. Diagnostics come first, so that they don't miss anything. */
export function initCoreServices({ email, source, loggerParams }: CoreServicesOptions) {
  const { projectName, consoleLogging, zelqProjectId } = loggerParams;
  const loggerService = new LoggerService({
    email,
    source,
    zelqProjectId,
    logParams: { projectName, isConsoleLoggingEnabled: consoleLogging },
  });

  // The transport reads the status of a response from its request object, which only this adapter provides.
  const baseClient = axios.create({ adapter: 'xhr' });
  const gqlClient = axios.create({ adapter: 'xhr' });
  // This order matters: the metrics delete the status of responses with GraphQL errors before the journal logs them.
  initQuillonCoreDashboard({ plainInstances: [baseClient], gqlInstances: [gqlClient] });
  initQuillonCoreLogger({ storeLast: 1000, instances: [baseClient, gqlClient] });

  startReleaseDetector(loggerService);
  return { loggerService, transportService: new TransportService(loggerService, baseClient, gqlClient) };
}
