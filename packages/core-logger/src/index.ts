export { calvoLogger, calvoLogger as logger } from './calvoLogger';
export { createLogger, type Logger, type LoggerOptions, type ScopeHandle } from './createLogger';
export { createLogEntry, createScopeEntry, type LogEntry } from './entry';
export * from './globalLogger';
