/*
 * Turns a log entry into the arguments of a console call, for a terminal or for a browser.
 * `createFormat` joins a style table and a layout: it picks the two styles for the entry's level
 * and leaves the arrangement to the layout. The terminal layout puts escape codes between the
 * values, while the browser layout builds one directive string followed by the values it refers
 * to. Nothing is kept between calls, and the entry isn't changed.
 */
import type { Level, LogEntry } from './entry';
import { timeFormat } from './time';

/** Converts an entry to the arguments of one console call. */
export type Format = (entry: LogEntry) => unknown[];

/**
 * The strings are opaque to `createFormat`: escape codes in one table, CSS in the other.
 */
interface Styles {
  level: Partial<Record<Level, string>>;
  label: Partial<Record<Level, string>>;
}

type Layout = (entry: LogEntry, style: { base: string; label: string }) => unknown[];

/** Levels that are missing in `styles` get empty styles. */
export const createFormat =
  (styles: Styles, layout: Layout): Format =>
  (entry) =>
    layout(entry, { base: styles.level[entry.level] ?? '', label: styles.label[entry.level] ?? '' });

/**
 * The full `Record` makes the compiler demand an addition here when `Level` grows, whereas the
 * partial tables would silently fall back to an empty style.
 */
const forEachLevel = (style: string): Record<Level, string> => ({
  log: style,
  info: style,
  done: style,
  warn: style,
  error: style,
  verbose: style,
});

/**
 * Returns an array of one text, such as "main:10:5", or an empty one, so that callers can spread
 * or loop over it without a null check.
 */
const getPositionText = ({ meta }: LogEntry): string[] =>
  meta ? [`${meta.file}:${meta.line}:${meta.col}`] : [];

const RESET = '\u001B[0m';

const NODE_STYLES: Styles = {
  level: {
    log: RESET,
    info: '\u001B[34m',
    done: '\u001B[34m',
    warn: '\u001B[33m',
    error: '\u001B[31m',
    verbose: '\u001B[35m',
  },
  label: forEachLevel('\u001B[4m'),
};

/** Formats entries for a terminal. */
export const nodeFromat = createFormat(NODE_STYLES, (entry, style) => [
  ...(entry.badge ? [entry.badge] : []),
  ...(entry.label ? [`${style.base}${style.label}${entry.label}${RESET}`] : []),
  ...entry.args,
  ...getPositionText(entry),
  RESET,
]);

/**
 * Must end with a semicolon, because the level's color is appended directly to it.
 */
export const LABEL_STYLE = 'text-decoration: underline; font-weight: bold;';

const BROWSER_STYLES: Styles = {
  level: {
    log: 'color: #333;',
    info: 'color: dodgerblue;',
    done: 'color: #1aaa55;',
    warn: 'color: orange;',
    error: 'color: red;',
    verbose: 'color: magenta;',
  },
  label: forEachLevel(LABEL_STYLE),
};

/** Resets a CSS style by setting all of its properties to "inherit". */
export const resetFormatStyle = (style: string): string => style.replace(/:[^;]*/g, ': inherit');

/** Formats entries for the developer console of a browser. */
export const browserFormat = createFormat(BROWSER_STYLES, (entry, style) => {
  const { ts, badge, label, args } = entry;
  let directives = '';
  const values: unknown[] = [];
  // Adds directives together with their values. The console matches them by position, so both must
  // have the same number and order.
  const write = (directive: string, ...directiveValues: unknown[]): void => {
    directives += directive;
    values.push(...directiveValues);
  };

  // A `ts` of 0 means that the entry has no timestamp.
  if (ts > 0) write('%c[%s] ', style.base, timeFormat(ts));
  if (badge) write('%s', badge);
  if (label) write('%c%s%c ', style.label + style.base, label, resetFormatStyle(style.label));
  if (args.length > 0) write('%c', style.base);
  // Strings are passed as values instead of being joined to the directives, so a percent sign in a
  // logged text isn't read as a directive.
  for (const value of args) write(typeof value === 'string' ? '%s ' : '%o ', value);
  for (const position of getPositionText(entry)) write('%s', position);
  return [directives, ...values];
});
