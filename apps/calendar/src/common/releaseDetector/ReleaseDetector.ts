import axios from 'axios';

const DEFAULT_MIN_IDLE_TIME = 3000;
const DEFAULT_MIN_UPDATE_FREQUENCY = 5000;

type Visibility = 'visible' | 'hidden';

interface ReleaseDetectorOptions {
  /** The running build. */
  info?: { build: string; buildTime: number };
  /** URL of the asset manifest of the latest build. */
  manifestUrl?: string;
  /** Interval between checks for a new build, for each visibility state, in ms. */
  polling?: Partial<Record<Visibility, { minFrequency: number }>>;
  /** Minimum time between two requests, in ms. */
  minUpdateFrequency?: number;
  /** How long the user must be idle before a visible page reloads, in ms. Defaults to 0. */
  minIdleTime?: number;
  /** Whether to check for a new build when the page becomes visible or hidden. */
  updateOnVisibilityChange?: Partial<Record<Visibility, boolean>>;
  metrics?: { send(name: string): unknown; sendImmediately(name: string): unknown };
  /** Writes to the console what the detector does and why. */
  verbose?: boolean;
  reloadPage?: () => void;
}

const tabReload = () => window.location.reload();

const getVisibility = (): Visibility => (document.visibilityState === 'visible' ? 'visible' : 'hidden');

/** Detects that a new build of the client was deployed, and reloads the page when no condition prevents it. */
export class ReleaseDetector {
  private opts: ReleaseDetectorOptions;
  /** Manifest requests run one after another. */
  private fetchQueue: Promise<void> = Promise.resolve();
  private fetchLastTime = Date.now();
  private lastActivityTime = Date.now();
  private readonly timers = new Map<(period: number) => void, ReturnType<typeof setTimeout>>();
  private listeners: (() => void)[] = [];
  private canReloadConditions: (() => boolean)[] = [];
  private changed = false;
  private reloaded = false;

  constructor(options: ReleaseDetectorOptions) {
    this.opts = options;
    this.setOptions({});
  }

  private verbose(...args: unknown[]): void {
    if (this.opts.verbose) console.log('[release-detector]', ...args);
  }

  /** Stops all timers and listeners. With `restart`, starts them again with the current options. */
  clear(restart = false): void {
    this.verbose('Clear timers & listeners:', restart);
    for (const timer of this.timers.values()) clearTimeout(timer);
    this.timers.clear();
    for (const removeListener of this.listeners.splice(0)) removeListener();
    if (!restart) return;

    this.sendMetric('reinit');
    this.initPolling('visible');
    this.initPolling('hidden');
    this.initIdleListeners();
    this.initUpdateOnVisibilityChange();
  }

  private sendMetric(name: string, immediately = false): void {
    this.opts.metrics?.[immediately ? 'sendImmediately' : 'send'](`rds-${name}`);
  }

  private addEventListener(type: keyof DocumentEventMap, listener: () => void): void {
    document.addEventListener(type, listener);
    this.listeners.push(() => document.removeEventListener(type, listener));
  }

  private startCycleTask(task: (period: number) => void, period: number): void {
    const run = () => {
      this.startCycleTask(task, period);
      task(period);
    };
    this.timers.set(task, setTimeout(run, period));
  }

  private initIdleListeners(): void {
    for (const type of ['keydown', 'mouseover', 'touchend'] as const) {
      this.addEventListener(type, () => this.touch());
    }
    this.startCycleTask(() => this.check(), this.opts.minIdleTime ?? DEFAULT_MIN_IDLE_TIME);
  }

  private initUpdateOnVisibilityChange(): void {
    this.addEventListener('visibilitychange', () => {
      const visibility = getVisibility();
      this.verbose('Visibility changed:', { isVisible: visibility === 'visible' });
      if (this.opts.updateOnVisibilityChange?.[visibility]) this.fetchData(`visibility-${visibility}`);
    });
  }

  private initPolling(visibility: Visibility): void {
    const minFrequency = this.opts.polling?.[visibility]?.minFrequency;
    if (!minFrequency) return;
    this.startCycleTask((period) => {
      if (getVisibility() !== visibility) return;
      if (Date.now() - this.fetchLastTime >= period) this.fetchData(`polling-${visibility}`);
      else this.verbose(`Skip polling action for '${visibility}' tab state`);
    }, minFrequency);
  }

  private processBuildInfo(next: unknown): void {
    const { info } = this.opts;
    if (!info) {
      this.verbose('Current build not defined');
      this.sendMetric('fail-build-current');
      return;
    }
    // The response may be an error page or the client's own page instead of the manifest.
    const { build } = Object(next) as { build?: unknown };
    if (typeof build === 'string' && build !== info.build) {
      this.verbose('Build changed', { next, current: info });
      this.sendMetric(this.changed ? 'build-changed-again' : 'build-changed-ok');
      this.changed = true;
    } else {
      this.verbose('Build not changed', { next, current: info });
    }
  }

  /** Fetches the manifest, unless that happened a moment ago. */
  fetchData(initiator: string): Promise<void> {
    const { manifestUrl, minUpdateFrequency = DEFAULT_MIN_UPDATE_FREQUENCY } = this.opts;
    this.fetchQueue = this.fetchQueue.then(async () => {
      try {
        if (!manifestUrl || this.reloaded || Date.now() - this.fetchLastTime < minUpdateFrequency) {
          this.verbose('Skip fetch data', initiator);
          return;
        }
        this.verbose('Start fetch data', initiator);
        this.fetchLastTime = Date.now();
        const { data } = await axios.get<unknown>(manifestUrl, { params: { _: Date.now() } });
        this.processBuildInfo(data);
        this.check();
      } catch (error) {
        this.verbose('Fetch data failed:', error);
        this.sendMetric('fail-fetch');
      } finally {
        // A skipped request delays the next poll too.
        this.fetchLastTime = Date.now();
      }
    });
    return this.fetchQueue;
  }

  /** Changes the given options and restarts the detector. */
  setOptions(patch: ReleaseDetectorOptions): void {
    this.opts = { ...this.opts, ...patch };
    this.clear(true);
  }

  /** Reloads the page if there is a new build, the user is idle, and all conditions allow it. */
  check(): void {
    if (!this.changed || this.reloaded) return;
    const { minIdleTime = 0, reloadPage = tabReload } = this.opts;
    if (getVisibility() === 'visible' && Date.now() - this.lastActivityTime < minIdleTime) {
      this.verbose("Skip check by 'minIdleTime'");
      return;
    }
    if (!this.canReloadConditions.every((condition) => condition())) {
      this.verbose('Page reload locked');
      this.sendMetric('reload-lock');
      return;
    }
    this.reloaded = true;
    this.clear();
    this.verbose('Page reloaded');
    this.sendMetric('reload-start', true);
    reloadPage();
  }

  /** Prevents reloads while the condition is false. Returns a function that removes the condition. */
  addCanReloadCondition(condition: () => boolean): () => void {
    this.canReloadConditions.push(condition);
    return () => {
      this.canReloadConditions = this.canReloadConditions.filter((other) => other !== condition);
      this.check();
    };
  }

  /** Records that the user is active now. */
  touch(): void {
    this.lastActivityTime = Date.now();
  }
}
