import type { Reporter } from './createReporter';

interface ReportContext {
  level?: 'error' | 'warning' | 'info';
  extra?: Record<string, unknown>;
}

interface ErrorReporterOptions {
  /** The URL that reports are sent to. It contains the project's key. */
  dsn: string;
  release: string;
  email?: string;
}

let options: ErrorReporterOptions | undefined;
let reporter: Promise<Reporter> | undefined;

/** The reporter's code is loaded with the first report: most pages never need it. */
function report(send: (reporter: Reporter) => void): void {
  if (!options) return;
  const { dsn, release } = options;
  reporter ??= import('./createReporter').then(({ createReporter }) => createReporter(dsn, release));
  reporter.then(send).catch(() => {
    // Offline, most likely. The next report tries again.
    reporter = undefined;
  });
}

const toCaptureContext = ({ level, extra }: ReportContext = {}) => ({
  level,
  extra,
  user: { email: options?.email },
});

/** Reports an error. Without a configured reporter nothing happens. */
export function captureException(error: unknown, context?: ReportContext): void {
  const captureContext = toCaptureContext(context);
  report((reporter) => reporter.captureException(error, { captureContext }));
}

export function captureMessage(message: string, context?: ReportContext): void {
  const captureContext = toCaptureContext(context);
  report((reporter) => reporter.captureMessage(message, context?.level, { captureContext }));
}

/** Sets the user whose e-mail is attached to later reports. */
export function setReportedUser(email: string): void {
  if (options) options.email = email;
}

function captureUnhandled(error: unknown, type: string): void {
  report((reporter) =>
    reporter.captureException(error, {
      captureContext: toCaptureContext(),
      mechanism: { type, handled: false },
    }),
  );
}

/** Configures the reporter, and starts to report uncaught errors. */
export function initErrorReporter(newOptions: ErrorReporterOptions): void {
  options = newOptions;
  window.addEventListener('error', ({ error, message }) => captureUnhandled(error ?? message, 'onerror'));
  window.addEventListener('unhandledrejection', ({ reason }) =>
    captureUnhandled(reason, 'onunhandledrejection'),
  );
}
