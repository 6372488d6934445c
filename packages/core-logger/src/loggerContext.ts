import type { Adder, LoggerOptions, ScopeHandle } from './createLogger';
import type { LogEntry } from './entry';

/** Where a logger currently adds entries: its root, or the scope whose executor is running. */
export interface ScopeContext {
  readonly logger: Adder;
  parent: LogEntry;
}

/** The scope whose executor is running, with its logger. */
export interface LoggerContext {
  readonly entry: LogEntry;
  scope: ScopeHandle;
  readonly logger: Adder;
  readonly options: LoggerOptions;
  readonly scopeContext: ScopeContext;
}

export interface ContextSnapshot {
  activeContext: LoggerContext | null;
  ctx: LoggerContext;
  scope: ScopeHandle;
  scopeContext: ScopeContext;
  scopeContextParent: LogEntry;
}

let activeContext: LoggerContext | null = null;

export const getLoggerContext = (): LoggerContext | null => activeContext;

/**
 * Lets a later callback add entries to the scope of an executor that has already returned. Call `getLoggerContext` in
 * the executor and pass its result to this function in the callback. After logging, pass the returned snapshot to
 * `revertLoggerContext`.
 */
export const switchLoggerContext = (
  ctx: LoggerContext | null,
  scope: ScopeHandle,
): ContextSnapshot | null => {
  if (!ctx) {
    activeContext = null;
    return null;
  }
  const { scopeContext } = ctx;
  const snapshot = {
    activeContext,
    ctx,
    scope: ctx.scope,
    scopeContext,
    scopeContextParent: scopeContext.parent,
  };
  activeContext = ctx;
  ctx.scope = scope;
  scopeContext.parent = scope._scopeEntry;
  return snapshot;
};

export const revertLoggerContext = (snapshot: ContextSnapshot | null): void => {
  if (!snapshot) return;
  snapshot.ctx.scope = snapshot.scope;
  snapshot.scopeContext.parent = snapshot.scopeContextParent;
  activeContext = snapshot.activeContext;
};
