import { noop } from '../platform/noop';
import { disconnect, observe } from '../platform/observe';
import { onPageEvent, pageDocument, pageLocation } from '../platform/page';
import { safely } from '../platform/safely';
import { firstHidden } from '../platform/visibility';
import { systemSend } from '../timing/system';
import { getStoredTimespentSections, storeTimespentSections } from './storedSections';
import { countSecond, isCurrent, isOutdated, type TimespentSection } from './TimespentSection';

export interface TimespentInit {
  /** Section of the product being measured. */
  section?: string;
  /** The user's identity. */
  login?: string;
  /** In seconds. After a longer pause, a section's time is complete and gets sent. */
  maxSessionPause?: number;
  /** May change each record for the data warehouse before it is sent. */
  beforeSend?: (dwh: Record<string, unknown>) => void;
}

const SECOND = 1000;
const MAX_TIMESPENT_INIT_DELAY = 5000;

const config: Required<TimespentInit> = {
  section: '__base__',
  login: '',
  maxSessionPause: 5,
  beforeSend: noop,
};

let ticks: ReturnType<typeof setInterval> | undefined;
let isWatchingVisibility = false;
let isStarting = false;
/** When this page began to count; 0 before that. */
let openTimestamp = 0;

const nowInSeconds = (): number => Math.floor(Date.now() / 1000);

const mergeConfig = (options: TimespentInit = {}): void => {
  config.section = options.section ?? config.section;
  config.login = options.login ?? config.login;
  config.maxSessionPause = options.maxSessionPause ?? config.maxSessionPause;
  config.beforeSend = options.beforeSend ?? config.beforeSend;
};

const createSection = (time: number): TimespentSection => ({
  duration_sec: 0,
  last_duration_update_timestamp: time,
  open_timestamp: openTimestamp,
  section: config.section,
  user_id: config.login,
  max_session_pause: config.maxSessionPause,
});

const sendTimespent = (section: TimespentSection): void => {
  const duration = section.duration_sec;
  if (duration === 0) return;
  const dwh = { domain: pageLocation.host, pause_allowed_sec: config.maxSessionPause, ...section };
  safely(() => config.beforeSend(dwh));
  systemSend('pk-timespent', 0, duration, { duration: [0, duration] }, 'raw', { dwh });
};

/** Counts a second for the current user and section, and sends all outdated records, including other users'. */
const updateStoredSections = (time: number, reset = false): void => {
  const stored = getStoredTimespentSections();
  if (!stored) {
    if (reset) storeTimespentSections([createSection(time)]);
    return;
  }
  const complete = stored.filter((section) => isOutdated(section, time));
  const remaining = stored
    .filter((section) => !complete.includes(section))
    .map((section) => (isCurrent(section, config) ? countSecond(section, time) : section));
  const restarts = complete.some((section) => isCurrent(section, config));
  const isStored = storeTimespentSections(restarts ? [...remaining, createSection(time)] : remaining);
  // Records that couldn't be removed from the storage would be sent again every second.
  if (isStored) complete.forEach(sendTimespent);
};

const stopTicks = (): void => clearInterval(ticks);

const startTicks = (): void => {
  stopTicks();
  ticks = setInterval(() => updateStoredSections(nowInSeconds()), SECOND);
};

const runTimespent = (): void => {
  const now = nowInSeconds();
  openTimestamp ||= now;
  updateStoredSections(now, true);
  startTicks();
};

/** Pauses counting while the page is hidden. Adds only one listener, as a second one would count twice. */
const watchVisibility = (): void => {
  if (isWatchingVisibility) return;
  isWatchingVisibility = true;
  const onChange = () => (pageDocument.visibilityState === 'hidden' ? stopTicks() : runTimespent());
  onPageEvent('visibilitychange', onChange, { capture: true });
};

/**
 * Starts counting after the first contentful paint, so as not to delay it. Calls until then share one start, because
 * several would count the same second more than once.
 */
const initTimespent = (options?: TimespentInit): void => {
  mergeConfig(options);
  if (isStarting) return;
  isStarting = true;
  const checkVisibilityState = (): void => {
    isStarting = false;
    clearTimeout(latestStart);
    disconnect(observer);
    if (pageDocument.visibilityState !== 'hidden') runTimespent();
    watchVisibility();
  };
  const observer = observe('paint', ({ name, startTime }) => {
    if (name === 'first-contentful-paint' && startTime < firstHidden()) checkVisibilityState();
  });
  const latestStart = setTimeout(checkVisibilityState, MAX_TIMESPENT_INIT_DELAY);
};

/** Adds a record for the current user and section, unless there already is one. */
const pushNewTimespent = (time: number): void => {
  const stored = getStoredTimespentSections() ?? [];
  if (stored.some((section) => isCurrent(section, config))) return;
  storeTimespentSections([...stored, createSection(time)]);
};

/** Moves the seconds that this section counted without a login to the record of the user, who is known now. */
const claimUnownedTime = (time: number): void => {
  const stored = getStoredTimespentSections() ?? [];
  const unowned = stored.filter(
    (section) => isCurrent(section, { ...config, login: '' }) && !isOutdated(section, time),
  );
  const seconds = unowned.reduce((sum, { duration_sec }) => sum + duration_sec, 0);
  const own = stored.find((section) => isCurrent(section, config));
  storeTimespentSections(
    stored
      .filter((section) => !unowned.includes(section))
      .map((section) =>
        section === own ? { ...section, duration_sec: section.duration_sec + seconds } : section,
      ),
  );
};

const configure = (options?: TimespentInit): void => {
  stopTicks();
  if (!options) {
    initTimespent();
    return;
  }
  const now = nowInSeconds();
  const stored = getStoredTimespentSections() ?? [];
  const existingSection = stored.find(
    ({ section, user_id }) => section === options.section && user_id === options.login,
  );
  if (existingSection) {
    mergeConfig(options);
    storeTimespentSections(
      stored.map((section) => (section === existingSection ? countSecond(section, now) : section)),
    );
    startTicks();
    watchVisibility();
    return;
  }
  initTimespent(options);
  pushNewTimespent(now);
};

/** Sets the user and the section of the product for which time is counted from now on. */
export const setTimespentsConfig = (options?: TimespentInit): void => {
  const wasUnknown = config.login === '';
  configure(options);
  if (wasUnknown && config.login !== '') claimUnownedTime(nowInSeconds());
};
