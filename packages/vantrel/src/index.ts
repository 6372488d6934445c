export type {
  Config,
  Intervals,
  MetricName,
  Middleware,
  MirrorOption,
  Params,
  QueueConfig,
} from './types';
export { VantrelInstance } from './VantrelInstance';
export type { FacadeConfig, OldConfig, Vantrel } from './vantrel';
export { vantrel, vantrel as default } from './vantrel';
