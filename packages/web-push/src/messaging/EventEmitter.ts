type Handler<Payload> = (payload: Payload) => void;

/** Handlers by event name. The names may come from outside. */
export class EventEmitter<Payload> {
  /** A name is here only while it has handlers. */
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

  /** Calls those who are registered now, in order. One that throws does not keep the event from the others. */
  emit(name: string, payload: Payload): void {
    for (const handler of this.handlers.get(name) ?? []) {
      try {
        handler(payload);
      } catch {
        // The handler's own affair.
      }
    }
  }

  hasHandler(name: string): boolean {
    return this.handlers.has(name);
  }
}
