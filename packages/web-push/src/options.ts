import type { Config } from '@quillon/vantrel';

/** How pushes reach the browser. */
export enum PushAPIMode {
  /** A plain browser push subscription without an application-server key. */
  GCM = 'gcm',
  /** A token of Firebase Cloud Messaging. */
  Firebase = 'firebase',
}

export enum PushMigrationType {
  GCMToFirebase = 'GCMToFirebase',
  FirebaseToGCMReset = 'FirebaseToGCMReset',
}

/** Options that identify the project to Firebase's client. */
export interface FirebaseAppOptions {
  apiKey?: string;
  authDomain?: string;
  databaseURL?: string;
  projectId?: string;
  storageBucket?: string;
  messagingSenderId?: string;
  appId?: string;
}

export interface PushAPIConfig extends FirebaseAppOptions {
  mode: PushAPIMode;
  /** Public key of the application server, as base64url text without padding; only for Firebase. */
  vapidKey?: string;
}

/** The push transport, and the client's details for the push settings server. */
export interface PushHandlerConfig {
  api: PushAPIConfig;
  /** Defaults to "webpush". */
  platform?: string;
  applicationName?: string;
  locale?: string;
  clientName?: string;
}

export interface PushMigrationConfig {
  type: PushMigrationType;
  /** Configuration of the old transport. */
  fromConfig: PushHandlerConfig;
  /** The tag to store once the migration has been applied, and one to clear. */
  tag?: { add?: string; remove?: string };
  /** Account helper flags to switch on and to remove on the project's server. */
  flags?: { add?: number; remove?: number[] };
  /** The accounts that "FirebaseToGCMReset" subscribes to plain browser pushes. */
  overrideWithEmails?: unknown[];
}

/** Addresses of the project's RPC API. */
export interface RpcUrls {
  /** Base address of the project. */
  project: string;
  /** Renews the login session's cookie. */
  sdc: string;
  /** Issues RPC tokens. */
  token: string;
}

export interface EnabledPushHandler {
  enabled: true;
  config: PushHandlerConfig;
  migrations?: PushMigrationConfig[];
}

export interface SWBoxOptions {
  /** Configuration of the library's counters. */
  vantrel?: Partial<Config>;
  /** Also counts errors that are otherwise only logged. */
  logSilentErrors?: boolean;
  rpc?: { enabled: false } | { enabled: true; config: { urls: RpcUrls } };
  pushHandler?: { enabled: false } | EnabledPushHandler;
  /** Interval in seconds at which the push token is renewed. If absent or 0, it is never renewed. */
  tokenUpdateInterval?: number;
}

export const defaultSWBoxOptions: SWBoxOptions = {
  rpc: { enabled: false },
  pushHandler: { enabled: false },
};

/** The push handler's settings; undefined while it is off. */
export const enabledPushHandler = ({ pushHandler }: SWBoxOptions): EnabledPushHandler | undefined =>
  pushHandler?.enabled ? pushHandler : undefined;
