export interface NetworkInformation extends EventTarget {
  downlink?: number;
  downlinkMax?: number;
  rtt?: number;
  saveData?: boolean;
  effectiveType?: string;
}

interface PageNavigator extends Partial<Navigator> {
  connection?: NetworkInformation;
  /** GiB, rounded by the browser. */
  deviceMemory?: number;
}

interface PageGlobals {
  navigator?: PageNavigator;
  document?: Document;
  location?: Location;
  performance?: Performance;
  addEventListener?: Window['addEventListener'];
}

const page: PageGlobals = globalThis;

/** The page's globals that the keeper uses. Outside a browser they are empty objects or undefined. */
export const pageNavigator: PageNavigator = page.navigator ?? {};
export const pageDocument: Partial<Document> = page.document ?? {};
export const pageLocation: Partial<Location> = page.location ?? {};
export const pagePerformance: Partial<Performance> | undefined = page.performance;
export const connection = pageNavigator.connection;

/** Adds a listener to the window. It also receives events of the document, as these pass through the window. */
export const onPageEvent = (
  type: string,
  handler: (event: Event) => void,
  options?: AddEventListenerOptions,
): void => page.addEventListener?.(type, handler, options);
