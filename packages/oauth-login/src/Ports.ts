/** A frame or window with a page of the OAuth server, or an object that forwards messages to one. */
export type PortTarget = HTMLIFrameElement | { postMessage: (text: string, targetOrigin: string) => void };

export interface Message {
  cid: number;
  type: string;
  detail?: unknown;
}

type Handler = (detail: unknown) => void;

interface PortOptions {
  cid: number;
  /** Null if no window could be opened. */
  target: PortTarget | null;
  embedded?: boolean;
  /** Removed from the page when the port closes. */
  root?: Element;
  onClose?: () => void;
}

/** Connects the page to one page of the server. */
export interface Port {
  readonly cid: number;
  readonly embedded: boolean;
  readonly root?: Element;
  send: (type: string, detail: unknown) => void;
  /** Acts as if the server's page had sent the message. */
  simulate: (type: string, detail?: unknown) => void;
  on: (type: string, handler: Handler, once?: boolean) => void;
  close: () => void;
}

/** Creates the ports of the page and delivers messages to their handlers. */
export class Ports {
  private lastId = 0;
  private readonly handlers = new Map<number, { type: string; handler: Handler }[]>();

  constructor(private readonly getOrigin: () => string) {}

  nextId(): number {
    this.lastId += 1;
    return this.lastId;
  }

  deliver({ cid, type, detail }: Message): void {
    for (const entry of this.handlers.get(cid) ?? []) if (entry.type === type) entry.handler(detail);
  }

  open({ cid, target, embedded = false, root, onClose }: PortOptions): Port {
    let openTarget = target;

    const off = (handler: Handler): void => {
      const rest = this.handlers.get(cid)?.filter((entry) => entry.handler !== handler) ?? [];
      this.handlers.set(cid, rest);
    };
    const on = (type: string, handler: Handler, once = false): void => {
      const registered: Handler = (detail) => {
        if (once) off(registered);
        handler(detail);
      };
      this.handlers.set(cid, [...(this.handlers.get(cid) ?? []), { type, handler: registered }]);
    };
    const send = (type: string, detail: unknown): void => {
      try {
        const receiver = openTarget instanceof HTMLIFrameElement ? openTarget.contentWindow : openTarget;
        receiver?.postMessage(JSON.stringify({ cid, type, detail }), this.getOrigin());
      } catch {
        // The frame or window is gone.
      }
    };

    return {
      cid,
      embedded,
      root,
      send,
      simulate: (type, detail = {}) => this.deliver({ cid, type, detail }),
      on,
      close: () => {
        send('login:close', {});
        root?.remove();
        this.handlers.delete(cid);
        onClose?.();
        openTarget = null;
      },
    };
  }
}
