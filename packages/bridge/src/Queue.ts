/** First in, first out. */
export class Queue<T> {
  constructor(private elements: T[] = []) {}

  add(element: T): void {
    this.elements.push(element);
  }

  /** Takes the oldest element out. */
  next(): T | null {
    return this.elements.shift() ?? null;
  }

  clearAll(): void {
    this.elements = [];
  }

  /** Takes every element out, oldest first; elements added meanwhile are taken in the same walk. */
  forEach(callback: (element: T) => void): void {
    while (this.elements.length > 0) callback(this.elements.shift() as T);
  }
}
