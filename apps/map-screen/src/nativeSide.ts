/**
 * Finds the handlers that a native host puts on `window`, the iOS ones before the Android ones,
 * and writes log lines to the console and to the host. The handlers are looked up at each call, so
 * they may appear after the script has run.
 */
interface NativeHandler {
  postMessage(text: string): void;
}

declare global {
  interface Window {
    /** iOS hosts. */
    webkit?: { messageHandlers?: Partial<Record<'mapsMessageHandler' | 'loggerHandler', NativeHandler>> };
    /** Android hosts. */
    MapsMessageHandler?: NativeHandler;
    LoggerHandler?: NativeHandler;
  }
}

export const findMessageHandler = (): NativeHandler | undefined =>
  window.webkit?.messageHandlers?.mapsMessageHandler ?? window.MapsMessageHandler;

const findLogHandler = (): NativeHandler | undefined =>
  window.webkit?.messageHandlers?.loggerHandler ?? window.LoggerHandler;

export function log(text: string): void {
  // Gives a line like `2024-05-03 11:30:00.000Z: [JS] - text`, in UTC.
  const line = `${new Date().toISOString().replace('T', ' ')}: [JS] - ${text}`;
  console.log(line);
  findLogHandler()?.postMessage(line);
}

/** The map library throws both `Error` objects and plain strings. */
export const getErrorMessage = (failure: unknown): string =>
  failure instanceof Error ? failure.message : String(failure);
