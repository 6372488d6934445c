import { send } from '@quillon-core/bridge';
import { mask } from '@quillon-core/bridge/mask';
import { buildValues } from '../../utils/buildOptions';
import { downloadFile } from '../../utils/downloadFile';

/** Pages stay open for days: older lines go when the text grows beyond this many characters. */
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

/** The text log: lines without secrets, kept for the page's life and mirrored to the host app. */
export class Log {
  readonly projectName: string;
  readonly textBuffer: string[] = [];
  private readonly isConsoleLoggingEnabled: boolean;
  private length = 0;

  constructor({ projectName, isConsoleLoggingEnabled = false }: LogOptions) {
    this.projectName = projectName;
    this.isConsoleLoggingEnabled = isConsoleLoggingEnabled;
  }

  /** A short event name first, then plain records. */
  add = (...args: unknown[]): void => {
    const { version } = buildValues;
    const masked = args.map(mask);
    this.write(version ? [...masked, { v: version }] : masked, 'log');
  };

  error = (...args: unknown[]): void => this.write(args.map(mask), 'error');

  /** Hands the whole log to the user as a file. */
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
