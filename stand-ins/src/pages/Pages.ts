import type { IncomingMessage, ServerResponse } from 'node:http';

/** Provides the client's page and files. */
export interface Pages {
  /** Returns the client's page with unprocessed server-side includes. */
  readClientPage(): Promise<string>;
  /** Responds with a file or the kit page. Resolves with false if there is none for the request. */
  serve(request: IncomingMessage, response: ServerResponse): Promise<boolean>;
  close(): Promise<void>;
}

export const repository = new URL('../../../', import.meta.url);

/** Everything below it belongs to the kit page. */
export const kitPath = '/kit/';

/** Path of the script that a native app would load into the map page. */
export const mapScript = '/map/map-controller.js';
