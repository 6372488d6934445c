/** Requests that a framed page can send to its popup. */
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

/** A framed page posts this as JSON text to its parent window. */
export interface FrameMessage extends FrameSize {
  type?: MessageTypes;
}

/** Returns the origin of a URL. URLs without a colon count as belonging to this page's origin. */
export function getOrigin(address: string): string {
  if (!address.includes(':')) return window.location.origin;
  const link = document.createElement('a');
  link.href = address;
  return link.origin;
}

/** Returns undefined if the data isn't JSON text. JSON values other than objects become messages without a type. */
export function parseFrameMessage(data: unknown): FrameMessage | undefined {
  if (!data) return undefined;
  try {
    return Object(JSON.parse(String(data)));
  } catch {
    return undefined;
  }
}

/** Returns the size changes that a message requests, one for each dimension. */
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
