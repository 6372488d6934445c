/** Classifies a reported error. */
export enum Tag {
  Core = 'core',
  Global = 'gl',
  Self = 'self',
  Async = 'async',
  Ignore = 'ign',
  Known = 'known',
  API = 'api',
  Shared = 'shr',
  Ext = 'ext',
  ThirdParty = '3rd',
  RB = 'rb',
  Unknown = 'unk',
}

export interface ErrorRule {
  category: string;
  tag: Tag;
  log?: unknown;
  silent?: boolean;
}

/** Rules in the page logger's format, by name. */
type Rules = Record<string, unknown>;

export interface RuleSet {
  rules: Rules;
  priority?: readonly string[];
}

/** The global error logger, which the page's scripts may provide. */
export interface CoreLogger {
  dispatchError: (error: unknown, detail?: unknown, rule?: string | ErrorRule) => void;
  dispatchRenderError?: (error: unknown, info?: unknown, rule?: string | ErrorRule) => void;
  errors: {
    opts: { errors?: { rules?: Rules; priority?: string | readonly string[] } };
    rules: { set: (rules: 'clear' | Rules) => void; priority: (names: readonly string[]) => void };
  };
  pkg: { v?: string };
}

declare const PACKAGE_VERSION: string | undefined;
declare const LOGGER_LS_PRESET_VER_KEY: string | undefined;

/** Looked up on every call, because the page may load the logger after this code. */
export const getCoreLogger = (): CoreLogger | undefined =>
  (globalThis as { coreLogger?: CoreLogger }).coreLogger;

export const coreLoggerDispatchError = (
  error: unknown,
  detail?: unknown,
  categoryOrRule?: string | ErrorRule,
): void => getCoreLogger()?.dispatchError(error, detail, categoryOrRule);

/** Reports an error caught while rendering, with the component tree's information about it. */
export const coreLoggerDispatchRenderError = (
  error: unknown,
  info?: unknown,
  categoryOrRule?: string | ErrorRule,
): void => getCoreLogger()?.dispatchRenderError?.(error, info, categoryOrRule);

const dispatchTagged =
  (tag: Tag) =>
  (category: string, error: unknown, detail?: unknown, log?: unknown): void =>
    coreLoggerDispatchError(error, detail, { category, tag, log });

export const coreLoggerDispatchSelfError = dispatchTagged(Tag.Self);
export const coreLoggerDispatchIgnoredError = dispatchTagged(Tag.Ignore);
export const coreLoggerDispatchAPIError = dispatchTagged(Tag.API);
export const coreLoggerDispatchKnownError = dispatchTagged(Tag.Known);

const writeVersion = ({ pkg }: CoreLogger): void => {
  if (typeof PACKAGE_VERSION === 'undefined' || typeof LOGGER_LS_PRESET_VER_KEY === 'undefined') return;
  try {
    pkg.v = PACKAGE_VERSION;
    localStorage.setItem(LOGGER_LS_PRESET_VER_KEY, PACKAGE_VERSION);
  } catch {
    // Ignored, because the rules are already installed.
  }
};

/** Reinstalls the page logger's rules: its initial ones, then those of the project, then the base rules. */
export const coreLoggerHMR = (base: RuleSet, project?: RuleSet): void => {
  const coreLogger = getCoreLogger();
  if (!coreLogger) return;
  const { opts, rules } = coreLogger.errors;
  const priority = [...(base.priority ?? [])];

  rules.set('clear');
  const started = opts.errors;
  if (started?.rules) {
    rules.set(started.rules);
    priority.push(...[started.priority ?? Object.keys(started.rules)].flat());
  }
  if (project) {
    rules.set(project.rules);
    priority.push(...(project.priority ?? []));
  }
  rules.set(base.rules);
  rules.priority(priority);
  writeVersion(coreLogger);
};
