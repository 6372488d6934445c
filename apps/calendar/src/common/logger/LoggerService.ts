import { vantrel as sharedVantrel, type Vantrel } from '@quillon/vantrel';
import { mask, maskText } from '@quillon-core/bridge/mask';
import { init as initKeeper, setTimespentsConfig } from 'keeper';
import type { Observable } from 'rxjs';
import { settings } from '../../settings';
import { isLoggerDisabledByBuild } from '../../utils/buildOptions';
import { Feature } from '../user/features';
import { getCounterProject } from './getCounterProject';
import { Log, type LogOptions } from './Log';
import type { PageLogger, SendCounter, ZelqMessage } from './Logger';

/** Maximum number of hits that each queue holds while the feature list is unknown. */
export const LOST_ZORVANS_QUEUES_LIMIT = 1000;

type Hit = Parameters<SendCounter>;

/** Masks the details for the remote log, because errors can contain URLs with session IDs. */
const maskSecrets = ([label, params, ga]: Hit): Hit =>
  params?.rlog_message
    ? [label, { ...params, rlog_message: mask(params.rlog_message) as Record<string, unknown> }, ga]
    : [label, params, ga];

interface FeaturesSource {
  features: Observable<readonly string[]>;
  has(feature: string): boolean;
}

interface UserSource {
  user: Observable<{ email: string }>;
}

interface LoggerServiceOptions {
  /** The signed-in user's e-mail, empty while it is not known. */
  email: string;
  source: string;
  /** The page counter's project. */
  zelqProjectId?: string;
  logParams: LogOptions;
}

/**
 * The client's diagnostics: statistics counters, the text log and the page counter. Counters wait until the
 * user's features are known. Exceptions of the counter client never reach the caller.
 */
export class LoggerService implements PageLogger {
  readonly log: Log;
  private readonly vantrelProject: string;
  private readonly zelqProjectId: string | undefined;
  private readonly vantrel: Vantrel = window.vantrel ?? sharedVantrel;
  private readonly sendQueue: Hit[] = [];
  private readonly sendImmediatelyQueue: Hit[] = [];
  private featuresServiceInitialized = false;

  constructor({ email, source, zelqProjectId, logParams }: LoggerServiceOptions) {
    this.log = new Log(logParams);
    this.zelqProjectId = zelqProjectId;
    this.vantrelProject = getCounterProject(source);
    // If the page provides its own counter client, it has already configured it.
    if (!window.vantrel) this.guard(() => this.startCounters(email));
  }

  send: SendCounter = (...hit) => {
    if (this.tryEnqueue(this.sendQueue, hit)) return;
    return this.guard(() => this.vantrel.send(...maskSecrets(hit)));
  };

  sendImmediately: SendCounter = (...hit) => {
    if (this.tryEnqueue(this.sendImmediatelyQueue, hit)) return;
    return this.guard(() => this.vantrel.sendImmediately(...maskSecrets(hit)));
  };

  sendWithoutQueue: SendCounter = (...hit) => this.guard(() => this.vantrel.send(...maskSecrets(hit)));

  /** Sends the held counters as soon as the feature list is known. */
  setFeaturesService(featuresService: FeaturesSource): void {
    featuresService.features.subscribe(() =>
      this.guard(() => {
        this.vantrel.setConfig({ verbose: featuresService.has(Feature.IS_CORP_USER) });
        this.featuresServiceInitialized = true;
        this.flushQueues();
      }),
    );
  }

  /** Takes the e-mail from the first user record if it was unknown before. */
  setUserService(userService: UserSource): void {
    userService.user.subscribe(({ email }) =>
      this.guard(() => {
        if (this.vantrel.getConfig().defaultParams.email) return;
        this.vantrel.setConfig({ defaultParams: { email } });
        setTimespentsConfig({ login: email });
        this.send('calendar-app-ready');
      }),
    );
  }

  /** Sets the segments and the version of a remote configuration, which are sent with every later hit. */
  setVarnelParams({ short_segments, config_v }: { short_segments: unknown; config_v: unknown }): void {
    this.vantrel.unsafeSetConfig({ o_ss: short_segments, o_v: config_v });
  }

  flushQueues(): void {
    for (const hit of this.sendQueue.splice(0)) this.send(...hit);
    for (const hit of this.sendImmediatelyQueue.splice(0)) this.sendImmediately(...hit);
  }

  isProd(): boolean {
    return settings.prodHosts.includes(window.location.host);
  }

  isLocal(): boolean {
    return settings.localDomains.includes(window.location.hostname);
  }

  sendToZelq(message: ZelqMessage): void {
    window._zelq ??= [];
    window._zelq.push({ id: this.zelqProjectId, ...message });
  }

  /** Reports directly to the statistics service that the counter client has failed. */
  sendVantrelFailed(): void {
    const { email } = window.CURRENT_USER ?? {};
    const query = new URLSearchParams({
      p: this.vantrelProject,
      ...(email ? { email } : {}),
      pgid: (Date.now() + Math.random()).toString(36),
      t: 'vantrel_call_failed',
      v: '1',
    });
    // Otherwise the unhandled rejection would be counted too, and fail again.
    fetch(`${settings.counterUrl}/update?${query}`).catch(() => {});
  }

  private startCounters(email: string): void {
    this.vantrel.setConfig({
      vantrelZorvanUrl: settings.counterUrl,
      zorvanPrefix: this.isProd() ? '' : 'dev',
      verbose: false,
      idle: this.isLocal() || isLoggerDisabledByBuild(),
      defaultParams: { p: this.vantrelProject, email },
    });
    // Every hit contains the referrer, whose URL may include the messenger's session ID.
    this.vantrel.unsafeSetConfig({ r: maskText(document.referrer) });
    this.vantrel.send('pk-vantrel-ready');
    initKeeper({ vantrel: this.vantrel, timespent: { login: email } });
    window.vantrel = this.vantrel;
  }

  /** Queues the hit if the feature list is unknown and the queue isn't full. Returns whether the hit was queued. */
  private tryEnqueue(queue: Hit[], hit: Hit): boolean {
    if (this.featuresServiceInitialized || queue.length >= LOST_ZORVANS_QUEUES_LIMIT) return false;
    queue.push(hit);
    return true;
  }

  private guard<T>(action: () => T): T | undefined {
    try {
      return action();
    } catch {
      this.sendVantrelFailed();
      return undefined;
    }
  }
}
