/*
 * Turns metric calls into complete hits for a queue that all instances share. A name and its
 * params pass through the middlewares, are merged with the configured defaults and page fields,
 * take the next number of a shared counter, are validated, and go to the queue and, if requested,
 * to the analytics mirror. Problems with a hit are reported as hits of their own, which take the
 * same path with reporting turned off. `library` holds the shared state: queue, counter and the
 * `configured` flag, which decides whether `setConfig` still accepts the fields that identify the
 * page.
 */
import { initAnalytics, sendAnalyticsEvent } from './analyticsMirror';
import { diagnostics } from './diagnostics';
import { formatIntervals } from './intervals';
import { library } from './library';
import { copyRecord, deepMerge } from './records';
import { settings } from './settings';
import { normalizeSplit } from './splitIds';
import type {
  Config,
  MetricName,
  Middleware,
  MiddlewareResult,
  MirrorOption,
  Params,
  QueueConfig,
} from './types';
import { describeError, findTooLong, VALIDATION_ERRORS } from './validation';

/** Fields that identify the page. After its first configuration, `setConfig` ignores them. */
const protectedParams = ['zorvanPrefix', 'split', 'r', 'pgid', 'utm', 'o_ss', 'o_v'] as const;

/** Fields that every hit takes from the configuration. */
const CONFIG_FIELDS = ['split', 'r', 'pgid', 'utm', 'o_ss', 'o_v', 'baseQuery'] as const;

/**
 * Creates a new record for each instance, because instances modify theirs in place. The random
 * fraction lets `pgid` differ between pages opened in the same millisecond.
 */
const createConfig = (): Config => ({
  vantrelZorvanUrl: settings.counterUrl,
  pgid: (Date.now() + Math.random()).toString(36),
  zorvanPrefix: '',
  r: typeof document === 'undefined' ? '' : document.referrer,
  defaultParams: { p: 'quillon', t_feature: '', v: 1, skipdwh: false },
});

const joinName = (name: MetricName): string => (typeof name === 'string' ? name : name.join('_'));

/** Adds the configured fields to hits, validates them and passes them to the shared queue. */
export class VantrelInstance {
  readonly logger = library.queue.logger;
  private config = createConfig();

  setConfig(config: Partial<Config> = {}, force = false): void {
    // The flag is shared, so once one instance is configured, even the first `setConfig` call of
    // another one loses its protected fields.
    this.unsafeSetConfig(library.configured ? this.deleteProtectedParams(config) : config, force);
  }

  /** Like `setConfig`, but also sets protected fields. With `force`, the given record replaces the configuration. */
  unsafeSetConfig(config: Partial<Config> = {}, force = false): void {
    library.configured = true;
    // Without `force`, the assignments below go to a shallow copy, and the caller's object keeps
    // its values.
    const record = force ? config : { ...config };
    if (record.split) record.split = normalizeSplit(record.split);
    let current = this.config;
    if (record.defaultParams?.i) {
      record.defaultParams = { ...record.defaultParams, i: this.formatIntervals(record.defaultParams.i) };
      // Clears the old intervals before the merge, so that the new ones replace them instead of
      // being mixed with them.
      current = { ...current, defaultParams: { ...current.defaultParams, i: undefined } };
    }
    this.config = (force ? record : deepMerge(current, record)) as Config;
    if (record.gaTrackingId) initAnalytics(record.gaTrackingId);
  }

  addSplit(split: string): void {
    // With "12" configured, adding "34" passes "12s34" to `normalizeSplit`; with nothing
    // configured, it passes "s34".
    this.config.split = normalizeSplit(`${this.config.split ?? ''}s${split}`);
  }

  getConfig(): Config {
    return copyRecord(this.config);
  }

  /** Returns how many hits the page has created, including rejected ones. */
  getTotalSended(): number {
    return library.uid;
  }

  setQueueConfig(config: Partial<QueueConfig>): void {
    library.queue.setConfig(config);
  }

  getQueueConfig(): QueueConfig {
    return library.queue.getConfig();
  }

  /** A new instance that starts from this one's configuration. */
  getInstanceCopy(): VantrelInstance {
    // Otherwise `setConfig` would remove the protected fields from the copy's configuration. That
    // call sets the flag again.
    library.configured = false;
    const copy = new VantrelInstance();
    copy.setConfig(this.config, true);
    return copy;
  }

  send(name: MetricName, params?: Params, ga?: MirrorOption): void {
    this.sendHit(name, params, ga, true);
  }

  /** Sends the hit and all pending ones without waiting for the timer. */
  sendImmediately(name: MetricName, params?: Params, ga?: MirrorOption): void {
    this.send(name, params, ga);
    // The queue is shared, so this also sends the pending hits of other instances.
    library.queue.process();
  }

  addMiddleware(middleware: Middleware): void {
    this.config.middlewares ??= [];
    // Adding the same function twice has no effect, so one removal is enough.
    if (!this.config.middlewares.includes(middleware)) this.config.middlewares.push(middleware);
  }

  removeMiddleware(middleware: Middleware): void {
    const { middlewares = [] } = this.config;
    const index = middlewares.indexOf(middleware);
    // Without the check, an unknown middleware would give -1, and `splice` would remove the last
    // one in the list.
    if (index >= 0) middlewares.splice(index, 1);
  }

  private deleteProtectedParams(config: Partial<Config>): Partial<Config> {
    const record = { ...config };
    for (const name of protectedParams) delete record[name];
    return record;
  }

  private sendHit(
    name: MetricName,
    params: Params | undefined,
    ga: MirrorOption,
    shouldLogErrors: boolean,
  ): void {
    // Hits sent by `logOwnError` skip this block, otherwise reporting the missing configuration
    // would call itself forever. The original hit is still sent after the report.
    if (shouldLogErrors && !library.configured && name !== VALIDATION_ERRORS.not_configured) {
      this.logOwnError({ ...params, t: joinName(name) }, VALIDATION_ERRORS.not_configured);
      diagnostics.warning('Your vantrel instance is not configured');
    }

    const result = this.applyMiddlewares(name, params, ga);
    // Joined only now because middlewares may change the name. ['cart', 'open'] becomes
    // "cart_open".
    const joinedName = joinName(result.t);
    const hit = this.assemble(joinedName, result.params);

    // Needs the assembled hit, since values from the defaults can be invalid too. A rejected hit
    // has already used up its number, and is neither queued nor mirrored.
    const rejectionReason = this.validate(hit, shouldLogErrors);
    if (rejectionReason) {
      diagnostics.log('vantrel', hit.uid, hit);
      diagnostics.error(rejectionReason);
      return;
    }
    if (this.config.verbose) {
      diagnostics.log('vantrel', hit.uid, hit.t, hit, ...(result.ga ? ['GA: ', true] : []));
    }
    library.queue.push(this.config.vantrelZorvanUrl, hit);
    this.mirror(joinedName, hit, result.ga);
  }

  private applyMiddlewares(name: MetricName, params: Params = {}, ga: MirrorOption): MiddlewareResult {
    const { middlewares } = this.config;
    if (!middlewares?.length) return { t: name, params, ga };
    // Middlewares may modify `params`, so they get a copy.
    let result: MiddlewareResult = { t: name, params: { ...params }, ga };
    for (const middleware of middlewares) {
      try {
        result = middleware(result.t, result.params, result.ga);
      } catch (error) {
        // A middleware that throws is passed over: `result` still holds what the previous one
        // returned, and the next one continues from there.
        diagnostics.error('vantrel middleware failed:', error);
      }
    }
    return result;
  }

  private assemble(name: string, params: Params): Params {
    const { defaultParams, expid, zorvanPrefix } = this.config;
    const i = this.formatIntervals(params.i);
    // Copies `params` only if formatting changed the intervals, so that the caller's object isn't
    // modified.
    const ownParams = i === params.i ? params : { ...params, i };
    // Later arguments win: the hit's own params override the configured `expid`, which overrides
    // the defaults.
    const hit: Params = deepMerge(defaultParams ?? {}, expid ? { dwh: { expid } } : {}, ownParams);
    // Hits can't override these fields of the page.
    for (const field of CONFIG_FIELDS) hit[field] = this.config[field];
    hit.uid = library.uid++;
    // Has to follow the merge, because `dwh` can come from the defaults, the configured `expid` or
    // the hit.
    if (hit.skipdwh === true) hit.dwh = undefined;
    // The feature comes before the name and the prefix before both: "click" with the feature "map"
    // and the prefix "web" becomes "web_map_click".
    hit.t = hit.t_feature ? `${hit.t_feature}_${name}` : name;
    if (zorvanPrefix) hit.t = `${zorvanPrefix}_${hit.t}`;
    // Already part of `t`; the queue leaves undefined fields out of the body.
    hit.t_feature = undefined;
    return hit;
  }

  /** Removes invalid remote-log fields. If the whole hit has to be rejected, returns the reason. */
  private validate(hit: Params, shouldLogErrors: boolean): string | undefined {
    const { rlog, uid } = hit;
    const hasMessage = hit.rlog_message !== undefined && hit.rlog_message !== null;
    // A bad `rlog` doesn't reject the hit. It is reported before the fields are cleared below, so
    // the report can still describe them.
    if (rlog?.includes('.')) {
      if (shouldLogErrors) this.logOwnError(hit, VALIDATION_ERRORS.rlog_dot_error, rlog);
      diagnostics.error(`Zorvan #${uid}: rlog can not contain file extension`);
    } else if (hasMessage && !rlog) {
      if (shouldLogErrors) this.logOwnError(hit, VALIDATION_ERRORS.rlog_msg_abs);
      diagnostics.error(`Zorvan #${uid}: rlog_message would not be sent without rlog`);
    }
    // `rlog` is only kept together with a message, and the other way round.
    if (!rlog || !hasMessage || rlog.includes('.')) {
      hit.rlog = undefined;
      hit.rlog_message = undefined;
    }
    // Runs after the clearing, so removed fields can't make a hit too long.
    const tooLong = findTooLong(hit);
    if (!tooLong) return undefined;
    const { text, limit } = tooLong;
    if (shouldLogErrors) this.logOwnError(hit, VALIDATION_ERRORS.too_long, text.slice(0, limit));
    return `Zorvan #${uid}: value is too long: ${text} (len: ${text.length}, limit: ${limit})`;
  }

  private logOwnError(hit: Params, code: VALIDATION_ERRORS, value?: string): void {
    // The final `false` stops an invalid report from causing another one. The report is created
    // during validation, so for hit 7 it gets number 8 but enters the queue first.
    this.sendHit(code, { skipdwh: true, ...describeError(hit, code, value) }, undefined, false);
  }

  private formatIntervals(intervals: unknown) {
    return formatIntervals(intervals, this.config.defaultParams?.v ?? 1);
  }

  private mirror(name: string, hit: Params, ga: MirrorOption): void {
    const { gaTrackingId } = this.config;
    // `true` relies on the configured id, whereas a string brings its own.
    if (ga === true && !gaTrackingId) {
      diagnostics.error(`Zorvan #${hit.uid}: no GA tracking id specified`);
      return;
    }
    const trackingId = typeof ga === 'string' ? ga : gaTrackingId;
    if (!ga || !trackingId || library.queue.isIdle()) return;
    initAnalytics(trackingId);
    const intervals = Object.entries(hit.i ?? {});
    // Without intervals, one event carries `v`. Otherwise each interval gets its own event: "load"
    // with {dom: 120, full: 300} gives "load_dom" with 120 and "load_full" with 300. The name has
    // no prefix or feature here.
    if (intervals.length === 0) sendAnalyticsEvent(trackingId, name, hit.v);
    for (const [interval, value] of intervals) sendAnalyticsEvent(trackingId, `${name}_${interval}`, value);
  }
}
