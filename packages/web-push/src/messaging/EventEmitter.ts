type Handler<Payload> = (payload: Payload) => void;

/** Event names may come from untrusted sources. */
export class EventEmitter<Payload> {
  /** Never contains an empty list, because `hasHandler` only checks the key. */
  private readonly handlers = new Map<string, readonly Handler<Payload>[]>();

  on(name: string, handler: Handler<Payload>): void {
    this.handlers.set(name, [...(this.handlers.get(name) ?? []), handler]);
  }

  off(name: string, handler: Handler<Payload>): void {
    const remaining = this.handlers.get(name)?.filter((other) => other !== handler) ?? [];
    if (remaining.length > 0) this.handlers.set(name, remaining);
    else this.handlers.delete(name);
  }

  /** Calls the handler for the next event only. */
  one(name: string, handler: Handler<Payload>): void {
    const callOnce = (payload: Payload): void => {
      this.off(name, callOnce);
      handler(payload);
    };
    this.on(name, callOnce);
  }

  /** Calls the current handlers in order. If one throws, the others are still called. */
  emit(name: string, payload: Payload): void {
    for (const handler of this.handlers.get(name) ?? []) {
      try {
        handler(payload);
      } catch {
        // A failing handler must not prevent the others from being called.
      }
    }
  }

  hasHandler(name: string): boolean {
    return this.handlers.has(name);
  }
}
