import type { IncomingMessage, ServerResponse } from 'node:http';

/** Where the client's own page and files come from. */
export interface Pages {
  /** The client's page, with its includes still to be filled in. */
  readClientPage(): Promise<string>;
  /** Answers with a file, or with a whole page of another app; false when it has none for the request. */
  serve(request: IncomingMessage, response: ServerResponse): Promise<boolean>;
  close(): Promise<void>;
}

export const repository = new URL('../../../', import.meta.url);

/** Apps with a page of their own beside the client's. */
export const sideApps = { '/kit/': 'apps/kit' };

/** Where the map page finds the script that a native app would load into it. */
export const mapScript = '/map/map-controller.js';

export const isSidePage = (path: string): boolean =>
  Object.keys(sideApps).some((base) => path.startsWith(base));
