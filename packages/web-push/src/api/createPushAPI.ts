/*
 * Turns the configured mode into its push adapter; the adapters hold no state, so each call
 * creates one.
 */
import { PushAPIMode } from '../options';
import { FirebaseMessagingAPI } from './FirebaseMessagingAPI';
import { GCMPushAPI } from './GCMPushAPI';
import type { PushAPI } from './PushAPI';

const adapters = {
  [PushAPIMode.GCM]: GCMPushAPI,
  [PushAPIMode.Firebase]: FirebaseMessagingAPI,
};

export const createPushAPI = (mode: PushAPIMode): PushAPI => new adapters[mode]();
