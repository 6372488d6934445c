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

/** Looks for new builds from now on; the page reloads when one is there, unless somebody fills in a form. */
function startReleaseDetector(metrics: LoggerService): void {
  releaseDetectorService.addCanReloadCondition(() => !isFormOpen());
  // The form may be left offline, where a reload would leave nothing to see.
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

/** Builds what every other service stands on: diagnostics first, so that nothing escapes them. */
export function initCoreServices({ email, source, loggerParams }: CoreServicesOptions) {
  const { projectName, consoleLogging, zelqProjectId } = loggerParams;
  const loggerService = new LoggerService({
    email,
    source,
    zelqProjectId,
    logParams: { projectName, isConsoleLoggingEnabled: consoleLogging },
  });

  // The transport reads the status of an answer from its request, which only this adapter hands out.
  const baseClient = axios.create({ adapter: 'xhr' });
  const gqlClient = axios.create({ adapter: 'xhr' });
  // The timing of an answer may take its status away before the journal sees it: this order matters.
  initQuillonCoreDashboard({ plainInstances: [baseClient], gqlInstances: [gqlClient] });
  initQuillonCoreLogger({ storeLast: 1000, instances: [baseClient, gqlClient] });

  startReleaseDetector(loggerService);
  return { loggerService, transportService: new TransportService(loggerService, baseClient, gqlClient) };
}
