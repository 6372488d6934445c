import type { MirrorOption } from '@quillon/vantrel';

/** Details of a counter hit. Any other properties are sent as separate parameters. */
export interface CounterParams {
  /** How much to count; 1 when absent. */
  v?: number;
  /** Named numbers. A few counters send a string instead. */
  i?: Record<string, number> | string;
  /** Log channel for `rlog_message`: at most 32 characters, without ".". */
  rlog?: string;
  rlog_message?: Record<string, unknown>;
  [name: string]: unknown;
}

/** The parts of a list are joined by "_". */
export type CounterLabel = string | readonly string[];

export type SendCounter = (label: CounterLabel, params?: CounterParams, ga?: MirrorOption) => unknown;

/** The part of the logger service that other services use. */
export interface Logger {
  /** Held until the user's features are known, then sent with the next batch. */
  send: SendCounter;
  /** Held like `send`, then sent immediately together with the pending batch. */
  sendImmediately: SendCounter;
  /** Never held. For hits that must be sent even if the user record never loads. */
  sendWithoutQueue: SendCounter;
  /** The text log, which is mirrored to the host. Takes a short event name first, then plain objects. */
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

/** The logger for components, which includes the page counter. */
export interface PageLogger extends Logger {
  sendToZelq(message: ZelqMessage): void;
}
