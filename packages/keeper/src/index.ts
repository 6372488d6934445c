import './pageMetrics/start';

export { api } from './http/api';
export { initApi, rpcLike, swaLike } from './http/apiSettings';
export { appReady } from './lifecycle/appReady';
export { coreKeeperAppReady, getCoreKeeper } from './lifecycle/coreKeeper';
export { init, type KeeperInitOptions } from './lifecycle/init';
export { pkg, semverToNumber } from './lifecycle/pkg';
export { userKeeper } from './lifecycle/userKeeper';
export { perfNow as now } from './platform/perfNow';
export { vantrel } from './reporter/counterBatch';
export { setVantrel } from './reporter/counterInstance';
export { SCORE_PRESET, SCORE_RANGES } from './reporter/scorePreset';
export { setTimespentsConfig, type TimespentInit } from './timespent/timespent';
export { system, systemSend } from './timing/system';
export type { KeeperAddon } from './timing/types';
export { sendTraffic, unmeasurableEntries as unkTFC } from './traffic/traffic';
