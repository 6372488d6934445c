import { send } from '@quillon-core/bridge';
import { mask } from '@quillon-core/bridge/mask';
import { buildValues } from '../../utils/buildOptions';
import { downloadFile } from '../../utils/downloadFile';

/** In characters. The oldest lines are dropped when the log gets longer, because pages stay open for days. */
const MAX_LENGTH = 4_000_000;

export interface LogOptions {
  projectName: string;
  isConsoleLoggingEnabled?: boolean;
}

function formatLine(args: readonly unknown[]): string {
  const time = new Date().toISOString();
  try {
    return `${time}: ${JSON.stringify(args)} \n`;
  } catch (error) {
    return `${time}: args parse error, ${error} \n`;
  }
}

/** A text log without secrets, which is kept in memory and mirrored to the host app. */
export class Log {
  readonly projectName: string;
  readonly textBuffer: string[] = [];
  private readonly isConsoleLoggingEnabled: boolean;
  private length = 0;

  constructor({ projectName, isConsoleLoggingEnabled = false }: LogOptions) {
    this.projectName = projectName;
    this.isConsoleLoggingEnabled = isConsoleLoggingEnabled;
  }

  /** Takes a short event name first, then plain objects. */
  add = (...args: unknown[]): void => {
    const { version } = buildValues;
    const masked = args.map(mask);
    this.write(version ? [...masked, { v: version }] : masked, 'log');
  };

  error = (...args: unknown[]): void => this.write(args.map(mask), 'error');

  /** Downloads the whole log as a file. */
  save(): void {
    downloadFile(new Blob(this.textBuffer, { type: 'text/plain' }), `siteLog_${Date.now()}.txt`);
  }

  private write(args: readonly unknown[], method: 'log' | 'error'): void {
    const line = formatLine(args);
    this.textBuffer.push(line);
    this.length += line.length;
    while (this.length > MAX_LENGTH && this.textBuffer.length > 1) {
      this.length -= this.textBuffer.shift()?.length ?? 0;
    }
    send('SendLog', line);
    if (this.isConsoleLoggingEnabled) console[method](...args);
  }
}
