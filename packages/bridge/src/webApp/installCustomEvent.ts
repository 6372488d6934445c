/** Polyfills the `CustomEvent` constructor for old web views, because hosts deliver their events with it. */
export const installCustomEvent = (page: { CustomEvent?: unknown; Event: typeof Event }): void => {
  if (typeof page.CustomEvent === 'function') return;
  page.CustomEvent = class extends page.Event {
    readonly detail: unknown;

    constructor(type: string, options: CustomEventInit = {}) {
      super(type, options);
      this.detail = options.detail ?? null;
    }
  };
};
