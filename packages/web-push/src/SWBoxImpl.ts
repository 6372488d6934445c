import { loadAccountEmails } from './loadAccountEmails';
import { describeError } from './logging/errors';
import { type LogEntry, LogStoreKind } from './logging/LogStore';
import { initClientLogging, logger, SILENT, setErrorReporting } from './logging/logger';
import { getCounterConfig, releasePendingHits } from './logging/metrics';
import { createConfigMessage, createRequest, readInfo, readLogEntries } from './messaging/messages';
import { postWorkerMessage } from './messaging/postWorkerMessage';
import { queryWorker } from './messaging/queryWorker';
import { findWorkerContainer, getWorkerContainer } from './messaging/serviceWorker';
import { defaultSWBoxOptions, enabledPushHandler, type SWBoxOptions } from './options';
import { PushManagerImpl } from './PushManagerImpl';
import type { ProjectMethods } from './projectMethods';
import { listCustomTags } from './storage/customTags';

const VERSION = '1.1.2';

/** Manages web pushes on the page: registers and configures the service worker, and creates the push manager. */
export class SWBoxImpl {
  private currentPushManager: PushManagerImpl | undefined;
  private options: SWBoxOptions = defaultSWBoxOptions;
  private registration: Promise<ServiceWorkerRegistration> | undefined;

  constructor(
    private readonly email: string,
    private readonly projectMethods: ProjectMethods,
  ) {}

  static isSupported(): boolean {
    return !!findWorkerContainer();
  }

  /** Undefined while the push handler is disabled. */
  get pushManager(): PushManagerImpl | undefined {
    return this.currentPushManager;
  }

  /** Applies the options, and sends them to the worker as soon as there is one. */
  config(options: SWBoxOptions): void {
    initClientLogging(`client@${VERSION}`, LogStoreKind.Memory, options.vantrel);
    logger().log('SWBox.config', options);
    setErrorReporting(this.email, !!options.logSilentErrors);
    releasePendingHits();
    this.options = { ...options, vantrel: { ...getCounterConfig(), ...options.vantrel } };
    this.updatePushManager();
    this.postConfig();
  }

  /** Registers the worker script. Its URL contains the tags that migrations have stored. */
  register(address: string): Promise<ServiceWorkerRegistration> {
    this.registration = this.registerWorker(address);
    return this.registration;
  }

  async queryVersion(): Promise<{ client: string; worker?: string }> {
    if (!this.registration) return { client: VERSION };
    const { version } = await queryWorker(createRequest('request-info', this.email), readInfo);
    return { client: VERSION, worker: version };
  }

  /** The log of worker and page, oldest first. */
  async queryLogs(): Promise<LogEntry[]> {
    if (!this.registration) return logger().getAllEntries();
    const request = createRequest('request-log-entries', this.email);
    const { entries } = await queryWorker(request, readLogEntries);
    return [...entries, ...(await logger().getAllEntries())].sort((a, b) => a.ts - b.ts);
  }

  queryEmails(): Promise<string[]> {
    return loadAccountEmails();
  }

  /** Clears the worker's log; the page's own stays. */
  clearLogs(): void {
    postWorkerMessage(createRequest('clear-logs', this.email));
  }

  isSupported(): boolean {
    return SWBoxImpl.isSupported();
  }

  private updatePushManager(): void {
    if (enabledPushHandler(this.options)) {
      // The page registers its handlers with the new manager. If both were listening, pushes would be handled twice.
      this.currentPushManager?.stopListening();
      this.currentPushManager = new PushManagerImpl(this.email, this.options, this.projectMethods);
      return;
    }
    this.currentPushManager?.unsubscribeAll().catch((failure) => {
      logger().error('PushManagerImpl.unsubscribeAll', describeError(failure), SILENT);
    });
    this.currentPushManager = undefined;
  }

  private async postConfig(): Promise<void> {
    const { options } = this;
    const emails = await loadAccountEmails().catch(() => undefined);
    if (emails) postWorkerMessage(createConfigMessage(options, this.email, emails));
  }

  private async registerWorker(address: string): Promise<ServiceWorkerRegistration> {
    const container = getWorkerContainer();
    // Sorted, because storage returns them in any order, and a different URL would register a different worker.
    const tags = encodeURIComponent(listCustomTags().sort().join(','));
    const query = tags && `${address.includes('?') ? '&' : '?'}tags=${tags}`;
    return container.register(address + query, { scope: '/' });
  }
}
