/** Runs `callback` once, `wait` ms after the last call, with that call's arguments. */
export const debounce = <Args extends unknown[]>(callback: (...args: Args) => void, wait: number) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args: Args) => {
    clearTimeout(timer);
    timer = setTimeout(() => callback(...args), wait);
  };
};

/** Runs `callback` at once, then at most every `wait` ms, ending with the last call's arguments. */
export const throttle = <Args extends unknown[]>(callback: (...args: Args) => void, wait: number) => {
  let isWaiting = false;
  let latest: Args | undefined;

  const run = (args: Args) => {
    isWaiting = true;
    latest = undefined;
    setTimeout(() => {
      isWaiting = false;
      if (latest) {
        run(latest);
      }
    }, wait);
    callback(...args);
  };

  return (...args: Args) => {
    if (isWaiting) {
      latest = args;
    } else {
      run(args);
    }
  };
};
