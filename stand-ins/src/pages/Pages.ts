import type { IncomingMessage, ServerResponse } from 'node:http';

/** Where the client's own page and files come from. */
export interface Pages {
  /** The client's page, with its includes still to be filled in. */
  readClientPage(): Promise<string>;
  /** Answers with a file, or with the kit page; false when it has none for the request. */
  serve(request: IncomingMessage, response: ServerResponse): Promise<boolean>;
  close(): Promise<void>;
}

export const repository = new URL('../../../', import.meta.url);

/** Everything below it belongs to the kit page. */
export const kitPath = '/kit/';

/** Where the map page finds the script that a native app would load into it. */
export const mapScript = '/map/map-controller.js';
