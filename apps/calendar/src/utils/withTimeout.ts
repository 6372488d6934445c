/** Returns the same function with a time limit in ms. After that, its promise rejects and a late result is ignored. */
export function withTimeout<Self, Args extends unknown[], Result>(
  run: (this: Self, ...args: Args) => Promise<Result>,
  duration: number,
) {
  return function runInTime(this: Self, ...args: Args): Promise<Result> {
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => reject(new Error('Timeout error')), duration);
      run
        .apply(this, args)
        .then(resolve, reject)
        .finally(() => clearTimeout(timer));
    });
  };
}
