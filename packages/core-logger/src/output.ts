import { type LogEntry, SCOPE } from './entry';
import { browserFormat, type Format, nodeFromat } from './format';

/** Prints an entry. If it is null, closes all open groups. `skipPrinted` skips entries that were printed before. */
export type Output = (entry: LogEntry | null, skipPrinted?: boolean) => void;

export type ConsoleTarget = Pick<Console, 'log' | 'group' | 'groupEnd'>;

interface OutputOptions {
  out: ConsoleTarget;
  format: Format;
}

const isRoot = (entry: LogEntry): boolean => entry.label === '#root';

/** Returns the scope and all scopes around it except the root, the outermost first. */
const getChain = (scope: LogEntry): LogEntry[] => {
  const chain: LogEntry[] = [];
  for (let entry: LogEntry | null = scope; entry && !isRoot(entry); entry = entry.parent)
    chain.unshift(entry);
  return chain;
};

/** Prints entries as lines and scopes as groups of a console. */
export const createOutput = ({ out, format }: OutputOptions): Output => {
  /** Scopes whose group is open, the outermost first. */
  const openScopes: LogEntry[] = [];
  /** Scopes that were printed again for late entries, which is only done once. */
  const reprinted = new WeakSet<LogEntry>();

  const closeAll = (): void => {
    for (const _ of openScopes.splice(0)) out.groupEnd();
  };

  const closeUpTo = (parent: LogEntry | null): void => {
    const kept = parent ? openScopes.indexOf(parent) + 1 : 0;
    for (const scope of openScopes.splice(kept)) {
      scope.printed = true;
      out.groupEnd();
    }
  };

  const reprint = (scope: LogEntry): void => {
    closeAll();
    const chain = getChain(scope);
    for (const entry of chain) out.group(...format(entry));
    for (const entry of scope.entries) print(entry, true);
    for (const _ of chain) out.groupEnd();
  };

  const print: Output = (entry, skipPrinted = false) => {
    if (!entry) return closeAll();
    if (skipPrinted && entry.printed) return;
    const { parent } = entry;
    closeUpTo(parent);

    if (entry.type === SCOPE) {
      openScopes.push(entry);
      out.group(...format(entry));
    } else if (!skipPrinted && parent?.printed && !isRoot(parent)) {
      if (reprinted.has(parent)) return;
      reprinted.add(parent);
      setTimeout(reprint, 0, parent);
    } else {
      entry.printed = true;
      out.log(...format(entry));
    }
  };
  return print;
};

export const nodeOutput = ({ out = console, format = nodeFromat }: Partial<OutputOptions> = {}): Output =>
  createOutput({ out, format });

export const browserOutput = ({
  out = console,
  format = browserFormat,
}: Partial<OutputOptions> = {}): Output => createOutput({ out, format });

const isWeb = 'window' in globalThis || 'WorkerGlobalScope' in globalThis;

export const universalOutput = isWeb ? browserOutput : nodeOutput;
