/** What a framed page may ask of the popup around it. */
export enum MessageTypes {
  CLOSE = 'CLOSE',
  SET_HEIGHT = 'SET_HEIGHT',
  SET_WIDTH = 'SET_WIDTH',
  SET_SIZE = 'SET_SIZE',
}

/** Pixels or a CSS length. */
export type Length = string | number;

export interface FrameSize {
  width?: Length;
  height?: Length;
}

/** A framed page posts this as JSON text to the window that holds the frame. */
export interface FrameMessage extends FrameSize {
  type?: MessageTypes;
}

/** The origin of the page at an address; relative addresses belong to this page's own. */
export function getOrigin(address: string): string {
  if (!address.includes(':')) return window.location.origin;
  const link = document.createElement('a');
  link.href = address;
  return link.origin;
}

/** Undefined when the data is not JSON text. JSON that is no object makes a message without a type. */
export function parseFrameMessage(data: unknown): FrameMessage | undefined {
  if (!data) return undefined;
  try {
    return Object(JSON.parse(String(data)));
  } catch {
    return undefined;
  }
}

/** The changes of size that a message asks for, one at a time. */
export function getSizeRequests({ type, height, width }: FrameMessage): FrameSize[] {
  switch (type) {
    case MessageTypes.SET_HEIGHT:
      return [{ height }];
    case MessageTypes.SET_WIDTH:
      return [{ width }];
    case MessageTypes.SET_SIZE:
      return [...(height ? [{ height }] : []), ...(width ? [{ width }] : [])];
    default:
      return [];
  }
}
