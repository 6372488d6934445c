/** What the client wants drawn around a page, in the order in which it tells it. */
export type HostRoute = [
  routeName: string,
  title: string | null,
  needCalendarToolbar: boolean,
  needBottomBar: boolean,
  showBackButton: boolean,
];

type ClientWindow = Window &
  typeof globalThis & { ExternalRouter?: Record<string, (payload?: unknown) => void> };

/** One frame with the client in it, and what it has asked its host for. */
export class WebView {
  readonly frame = document.createElement('iframe');
  route: HostRoute | undefined;
  shownDate: number | undefined;
  isLoading = true;

  constructor(address: string) {
    this.frame.src = address;
  }

  /** Calls the client's entry point of an event. The payload is copied: a native app has only texts to hand over. */
  fire(event: string, payload?: unknown): void {
    const client = this.frame.contentWindow as ClientWindow | null;
    const entry = client?.ExternalRouter?.[event];
    if (payload === undefined) entry?.();
    else entry?.(client?.JSON.parse(JSON.stringify(payload)));
  }
}
