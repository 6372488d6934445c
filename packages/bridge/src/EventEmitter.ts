/**
 * Listeners by event name, called in the order in which they subscribed. Who subscribes or leaves during a
 * delivery does not change it. One that throws does not keep an event from the others: its error surfaces
 * as an uncaught one.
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
