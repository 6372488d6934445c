interface JsonpOptions {
  /** The query parameter that names the callback. */
  callbackParam: string;
  /** Milliseconds. */
  timeout: number;
}

export type Jsonp = (url: string, options: JsonpOptions) => Promise<unknown>;

let lastId = 0;

/** Loads a script from another origin, and resolves with the data that the script passes to its callback. */
export const jsonp: Jsonp = (url, { callbackParam, timeout }) =>
  new Promise((resolve, reject) => {
    const callbacks = window as unknown as Record<string, unknown>;
    const name = `jsonp_${Date.now()}_${++lastId}`;
    const script = document.createElement('script');

    const cleanUp = () => {
      clearTimeout(timer);
      script.remove();
      delete callbacks[name];
    };
    const timer = setTimeout(() => {
      cleanUp();
      // The script may still arrive and call its callback.
      callbacks[name] = () => delete callbacks[name];
      reject(new Error('JSONP request timed out'));
    }, timeout);

    callbacks[name] = (data: unknown) => {
      cleanUp();
      resolve(data);
    };
    script.onerror = () => {
      cleanUp();
      reject(new Error('JSONP request failed'));
    };
    script.src = `${url}${url.includes('?') ? '&' : '?'}${callbackParam}=${name}`;
    document.head.append(script);
  });
