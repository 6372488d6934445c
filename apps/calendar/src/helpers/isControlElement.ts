/** Whether a tap landed on a button or link itself, so that the row around it must not answer as well. */
export const isControlElement = (element: EventTarget | null): boolean =>
  element instanceof HTMLButtonElement || element instanceof HTMLAnchorElement;
