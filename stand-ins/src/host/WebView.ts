/** What the host should show around a page: the arguments of the client's `onRouteChange` message. */
export type HostRoute = [
  routeName: string,
  title: string | null,
  needCalendarToolbar: boolean,
  needBottomBar: boolean,
  showBackButton: boolean,
];

type ClientWindow = Window &
  typeof globalThis & { ExternalRouter?: Record<string, (payload?: unknown) => void> };

/** An iframe with the client, and the state that the client has sent to the host. */
export class WebView {
  readonly frame = document.createElement('iframe');
  route: HostRoute | undefined;
  shownDate: number | undefined;
  isLoading = true;

  constructor(address: string) {
    this.frame.src = address;
  }

  /** Calls the client's handler of a host event. Copies the payload, because native apps can only pass it as text. */
  fire(event: string, payload?: unknown): void {
    const client = this.frame.contentWindow as ClientWindow | null;
    const entry = client?.ExternalRouter?.[event];
    if (payload === undefined) entry?.();
    else entry?.(client?.JSON.parse(JSON.stringify(payload)));
  }
}
