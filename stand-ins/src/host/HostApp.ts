import { storage } from './storage';
import { type HostRoute, WebView } from './WebView';

export interface HostMessage {
  name: string;
  args: unknown[];
  /** Epoch milliseconds. */
  at: number;
}

type Method = (view: WebView, ...args: never[]) => void;

const isMessenger = (source: string | null): boolean => source === 'konvo' || source === 'konvo_desktop';

/** The host's side of the bridge. End-to-end tests use the instance in `window.hostApp`. */
export class HostApp {
  /** Every message of every web view, in order. */
  readonly messages: HostMessage[] = [];
  /**
   * Requests that the host ignores while set to true. With `unaskedTokens`, messengers only send tokens on request. With
   * `popupParams`, popups are opened exactly as addressed.
   */
  readonly silent = {
    storage: false,
    tokens: false,
    unaskedTokens: false,
    login: false,
    popupParams: false,
  };
  /** The open web views and, as URLs, pages outside the client. The topmost is last. */
  readonly views: (WebView | string)[] = [];
  notice = '';

  /** `draw` is called after each message of a client, with that message, and when a view opens or closes. */
  constructor(
    readonly launch: URLSearchParams,
    private readonly draw: (message?: HostMessage) => void,
  ) {}

  async open(path: string): Promise<void> {
    if (isMessenger(this.launch.get('source')) && !this.launch.has('plovrek')) {
      this.launch.set('plovrek', await this.fetchToken());
    }
    this.views.splice(0);
    this.notice = '';
    this.show(new URL(path, window.location.origin));
  }

  /** The client's page calls this before its own scripts run, and gets its `CalendarJsBridge`. */
  connect(client: Window): Record<string, (...args: unknown[]) => void> {
    const view = this.webViews.find(({ frame }) => frame.contentWindow === client);
    if (!view) return {};
    view.isLoading = true;
    // On phones, each web view has its own history. Iframes share one, so mark the view's first entry for the client.
    if (view !== this.views[0]) {
      client.history.replaceState({ ...client.history.state, isFirst: true }, '');
    }
    const bridge = {};
    for (const [name, method] of Object.entries(this.methods)) {
      const call = (...args: unknown[]) => {
        const message = { name, args: structuredClone(args), at: Date.now() };
        this.messages.push(message);
        if (!this.failing[name]) method(view, ...(args as never[]));
        this.draw(message);
        if (this.failing[name]) throw new Error(`${name} is set to fail`);
      };
      Object.defineProperty(bridge, name, {
        enumerable: true,
        get: () => (this.missing[name] ? undefined : call),
      });
    }
    return bridge;
  }

  /** Sends a host event to the web view on top. */
  send(event: string, payload?: unknown): void {
    const view = this.webViews.at(-1);
    if (event === 'SetTheme') this.launch.set('theme', String(payload));
    if (view && (event === 'OpenDayView' || event === 'OpenAgendaView')) view.shownDate = Number(payload);
    view?.fire(event, payload);
  }

  closeTop(): void {
    if (this.views.length < 2) {
      this.notice = 'The client has been left. Reload this page to open it again.';
    } else {
      this.views.pop();
      this.send('Poll');
    }
    this.draw();
  }

  private get webViews(): WebView[] {
    return this.views.filter((view) => view instanceof WebView);
  }

  private show(address: URL): void {
    const isExact = this.silent.popupParams && this.views.length > 0;
    for (const [name, value] of isExact ? [] : this.launch) {
      if (!address.searchParams.has(name)) address.searchParams.set(name, value);
    }
    const view = new WebView(address.href);
    view.frame.addEventListener('load', () => this.sendUnrequestedToken(view));
    this.views.push(view);
    this.draw();
  }

  private async fetchToken(): Promise<string> {
    const scheme = isMessenger(this.launch.get('source')) ? 'KonvoToken' : 'Bearer';
    return (await fetch(`/host/token?scheme=${scheme}`, { method: 'POST' })).text();
  }

  private sendUnrequestedToken(view: WebView): void {
    if (isMessenger(this.launch.get('source')) && !this.silent.unaskedTokens) this.sendToken(view);
  }

  private async sendToken(view: WebView): Promise<void> {
    if (this.silent.tokens) return;
    try {
      view.fire('SetOauthToken', await this.fetchToken());
    } catch {
      view.fire('SetOauthTokenFailed');
    }
  }

  private async renewLogin(view: WebView): Promise<void> {
    if (this.silent.login) return;
    await fetch('/account/login', { method: 'POST', redirect: 'manual' });
    view.fire('GetAuthSuccess');
  }

  /** Responds asynchronously, because the client only listens for the response after it has sent the request. */
  private sendReadResult(view: WebView, key: string): void {
    if (!this.silent.storage) {
      setTimeout(() => view.fire('ReadDataResult', { key, data: storage.read(key) }));
    }
  }

  private readonly methods: Record<string, Method> = {
    onAppLoaded: (view) => this.sendUnrequestedToken(view),
    SendLog() {},
    Pong() {},
    ShowSpinner(view) {
      view.isLoading = true;
    },
    HideSpinner(view) {
      view.isLoading = false;
    },
    onRouteChange(view, ...route: HostRoute) {
      view.route = route;
    },
    onDateChanged(view, date: number) {
      view.shownDate = date;
    },
    onBackPressed: (_view, isExit: boolean) => {
      if (isExit) this.closeTop();
    },
    onErrorOccurred: (_view, title: string, text: string) => {
      this.notice = `${title}: ${text}`;
    },
    OpenPopup: (_view, address: string) => {
      const url = new URL(address);
      if (url.origin === window.location.origin) this.show(url);
      else this.views.push(address);
    },
    ClosePopup: () => this.closeTop(),
    HandleAuthError: (view) => void this.renewLogin(view),
    RefreshOauthToken: (view) => void this.sendToken(view),
    ReadData: (view, { key }: { key: string }) => this.sendReadResult(view, key),
    ReadDataV2: (view, key: string) => this.sendReadResult(view, key),
    StoreData: (_view, { key, data }: { key: string; data: string }) => storage.write(key, data),
    StoreDataV2: (_view, key: string, data: string) => storage.write(key, data),
    ClearData: () => storage.clear(),
  };

  /** Methods that throw while set to true. */
  readonly failing: Record<string, boolean> = Object.fromEntries(
    Object.keys(this.methods).map((name) => [name, false]),
  );
  /** Methods that the client's `CalendarJsBridge` lacks while set to true. */
  readonly missing = { ...this.failing };
}
