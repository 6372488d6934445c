type Subscriber<Value> = (value: Value) => void;

/** A value that tells its subscribers when it becomes another one. A change inside a record has to be told by `notify`. */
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

  /** Hands the callback back, for `unsubscribe`. */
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
