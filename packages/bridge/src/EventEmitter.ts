/**
 * Calls listeners in the order in which they subscribed. Subscribing or unsubscribing while an event is emitted only
 * affects later events. If a listener throws, the others are still called, and its error is rethrown as uncaught.
 */
export class EventEmitter<Events extends Record<string, unknown[]>> {
  private readonly listeners: { [Name in keyof Events]?: ((...args: Events[Name]) => void)[] } = {};

  on<Name extends keyof Events>(name: Name, listener: (...args: Events[Name]) => void): void {
    this.listeners[name] = [...(this.listeners[name] ?? []), listener];
  }

  off<Name extends keyof Events>(name: Name, listener: (...args: Events[Name]) => void): void {
    const listeners = this.listeners[name] ?? [];
    const first = listeners.indexOf(listener);
    this.listeners[name] = listeners.filter((_, index) => index !== first);
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    for (const listener of this.listeners[name] ?? []) {
      try {
        listener(...args);
      } catch (error) {
        setTimeout(() => {
          throw error;
        });
      }
    }
  }
}
