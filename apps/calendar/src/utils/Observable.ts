type Subscriber<Value> = (value: Value) => void;

/** A value that calls its subscribers when it is replaced. After a change inside an object, call `notify`. */
export class Observable<Value> {
  private readonly subscribers = new Set<Subscriber<Value>>();

  constructor(private current: Value) {}

  get value(): Value {
    return this.current;
  }

  set value(value: Value) {
    if (value === this.current) return;
    this.current = value;
    this.notify();
  }

  /** Returns the callback, to be passed to `unsubscribe`. */
  subscribe(subscriber: Subscriber<Value>): Subscriber<Value> {
    this.subscribers.add(subscriber);
    return subscriber;
  }

  unsubscribe(subscriber: Subscriber<Value>): void {
    this.subscribers.delete(subscriber);
  }

  notify(): void {
    for (const subscriber of this.subscribers) subscriber(this.current);
  }
}
