/** First in, first out. */
export class Queue<T> {
  constructor(private elements: T[] = []) {}

  add(element: T): void {
    this.elements.push(element);
  }

  /** Removes and returns the oldest element. */
  next(): T | null {
    return this.elements.shift() ?? null;
  }

  clearAll(): void {
    this.elements = [];
  }

  /** Removes all elements and passes them to the callback, oldest first, including those added in the meantime. */
  forEach(callback: (element: T) => void): void {
    while (this.elements.length > 0) callback(this.elements.shift() as T);
  }
}
