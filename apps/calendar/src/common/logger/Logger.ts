import type { MirrorOption } from '@quillon/vantrel';

/** Details of one counter hit; further members travel as parameters of their own. */
export interface CounterParams {
  /** How much to count; 1 when absent. */
  v?: number;
  /** Named numbers, or a text for the few counters that name one. */
  i?: Record<string, number> | string;
  /** Log channel for `rlog_message`: at most 32 characters, without ".". */
  rlog?: string;
  rlog_message?: Record<string, unknown>;
  [name: string]: unknown;
}

/** The parts of a list are joined by "_". */
export type CounterLabel = string | readonly string[];

export type SendCounter = (label: CounterLabel, params?: CounterParams, ga?: MirrorOption) => unknown;

/** What services use of the logger service. */
export interface Logger {
  /** Held until the user's features are known, then sent with the next batch. */
  send: SendCounter;
  /** Held in the same way, then sent at once together with the pending batch. */
  sendImmediately: SendCounter;
  /** Never held: for what must go out even when no user record ever comes. */
  sendWithoutQueue: SendCounter;
  /** The text log, mirrored to the host: a short event name first, then plain records. */
  log: {
    add(...args: unknown[]): void;
    error(...args: unknown[]): void;
  };
}

/** One command for the page counter's own script. */
export type ZelqMessage =
  | { type: 'setUserID'; userid: string; id?: string }
  | { type: 'pageView'; start: number; id?: string }
  | { type: 'reachGoal'; goal: string; value: number; id?: string };

/** What screens use: the services' logger and the page counter. */
export interface PageLogger extends Logger {
  sendToZelq(message: ZelqMessage): void;
}
