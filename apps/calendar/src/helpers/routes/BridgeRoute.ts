interface BridgeRouteOptions {
  routeName: string;
  title: string | null;
  needCalendarToolbar: boolean;
  needBottomBar: boolean;
  showBackButton: boolean;
}

/** Describes the title, the bars and the back button that the host shows around a page. */
export class BridgeRoute {
  readonly options: Readonly<BridgeRouteOptions>;

  constructor(
    /** Internal name of the route; the host gets `routeName`. */
    readonly name: string,
    options: Partial<BridgeRouteOptions> = {},
  ) {
    this.options = {
      routeName: 'unknown',
      title: null,
      needCalendarToolbar: false,
      needBottomBar: false,
      showBackButton: false,
      ...options,
    };
  }

  /** The parameters of the message "onRouteChange", in the host's order. */
  get values() {
    const { routeName, title, needCalendarToolbar, needBottomBar, showBackButton } = this.options;
    return [routeName, title, needCalendarToolbar, needBottomBar, showBackButton] as const;
  }
}
