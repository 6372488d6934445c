/**
 * Finds out once, on import, what the platform supports, and stores the answers as flags. Without
 * a DOM the flags are false and nothing throws, so the module can be loaded on a server.
 */
export const noop = () => {};

export const canUseDOM = typeof window !== 'undefined' && Boolean(window.document?.createElement);

export const canUseEventListeners = canUseDOM && Boolean(window.addEventListener);

const detectPassiveEventsSupport = () => {
  let isRead = false;
  if (canUseEventListeners) {
    const options = {
      // A platform that supports options reads this getter, and the reading itself is the proof;
      // no event has to fire.
      get passive() {
        isRead = true;
        return true;
      },
    };
    try {
      window.addEventListener('test', noop, options);
      window.removeEventListener('test', noop);
    } catch {
      // Old web views don't support options, so they don't read them.
    }
  }
  return isRead;
};

export const detectSmoothScrollSupport = () => {
  let isRead = false;
  if (canUseDOM) {
    try {
      document.createElement('div').scrollTo({
        top: 0,
        get behavior() {
          isRead = true;
          return 'smooth' as const;
        },
      });
    } catch {
      // Old web views don't support options here, either.
    }
  }
  return isRead;
};

/**
 * Has to stay below the function and the flags it uses, as constants can't be read before their
 * definition.
 */
export const isPassiveEventsSupported = detectPassiveEventsSupport();

export const isSmoothScrollSupported = detectSmoothScrollSupport();
