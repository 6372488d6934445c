import { vi } from 'vitest';
import { OAuthLibrary } from './OAuthLibrary';
import type { OAuthOptions } from './types';

const SERVER = 'https://oauth.example';

/** Simulates a message from a page of the OAuth server. */
export const receive = (cid: number, type: string, detail: unknown = {}, origin = SERVER): void => {
  const data = JSON.stringify({ cid, type, detail });
  window.dispatchEvent(new MessageEvent('message', { data, origin }));
};

/** Keeps frames from loading the server's pages. Returns a live list of the URLs that they would load. */
export const watchFrames = (): URL[] => {
  const addresses: URL[] = [];
  vi.spyOn(HTMLIFrameElement.prototype, 'src', 'set').mockImplementation((address) => {
    addresses.push(new URL(address));
  });
  return addresses;
};

export const startLibrary = (options: Partial<OAuthOptions> = {}): OAuthLibrary => {
  const library = new OAuthLibrary();
  vi.spyOn(library, 'count').mockImplementation(() => {});
  library.setOAuthHost(SERVER);
  library.init({ clientId: 'client', lang: 'ru-RU', ...options });
  return library;
};

export const mockUserResponse = (response: unknown): void => {
  vi.spyOn(window, 'fetch').mockImplementation(async () => Response.json(response));
};

export const clearPage = (): void => {
  vi.restoreAllMocks();
  localStorage.clear();
  document.body.replaceChildren();
};
