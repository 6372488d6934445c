/** Whether a tap hit a button or link itself, in which case the row around it must not handle the tap too. */
export const isControlElement = (element: EventTarget | null): boolean =>
  element instanceof HTMLButtonElement || element instanceof HTMLAnchorElement;
