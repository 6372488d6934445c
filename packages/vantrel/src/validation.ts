import type { Params } from './types';

/** Metric names of the hits that report incorrect use of this library. */
export enum VALIDATION_ERRORS {
  rlog_dot_error = 'vantrel_rlog_dot_error',
  rlog_msg_abs = 'vantrel_rlog_msg_abs',
  too_long = 'vantrel_too_long',
  not_configured = 'vantrel_not_configured',
}

export const RLOG_MAX_SIZE = 32;
export const T_IN_RLOG_MESSAGE_MAX_SIZE = 64;

const NAME_LIMIT = 32;
const METRIC_LIMIT = 64;

/** Returns the first text of a hit that is too long for the counter service. */
export const findTooLong = ({ p, t, i, rlog }: Params): { text: string; limit: number } | undefined => {
  const metric = `${p ?? ''}_${t}`;
  const names = i ? Object.keys(i) : [];
  const name = [p ?? '', rlog ?? '', ...names].find((text) => text.length > NAME_LIMIT);
  if (name) return { text: name, limit: NAME_LIMIT };
  if (metric.length > METRIC_LIMIT) return { text: metric, limit: METRIC_LIMIT };
  const interval = names.find((text) => metric.length + 1 + text.length > METRIC_LIMIT);
  return interval === undefined ? undefined : { text: `${metric}_${interval}`, limit: METRIC_LIMIT };
};

/** Creates the key and payload of the remote-log entry that reports a mistake in the use of this library. */
export const describeError = ({ p, t = '' }: Params, code: VALIDATION_ERRORS, value?: string) => {
  const suffix = 'vantrel_err';
  return {
    rlog: p ? `${p.slice(0, RLOG_MAX_SIZE - suffix.length - 1)}_${suffix}` : suffix,
    rlog_message: { t: t.slice(0, T_IN_RLOG_MESSAGE_MAX_SIZE), err: code, value },
  };
};
