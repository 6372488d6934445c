/** Calls an optional handler. */
export function handleEvent<Args extends readonly unknown[]>(
  callback: ((...args: Args) => unknown) | null | undefined,
  ...args: Args
): void {
  callback?.(...args);
}
