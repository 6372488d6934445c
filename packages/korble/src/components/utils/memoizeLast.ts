/** Keeps the result of the last call and returns it again while the arguments are the same. */
export function memoizeLast<Args extends readonly unknown[], Result>(
  compute: (...args: Args) => Result,
): (...args: Args) => Result {
  let last: { args: Args; result: Result } | undefined;
  return (...args) => {
    const known = last;
    if (known && known.args.length === args.length && args.every((arg, i) => Object.is(arg, known.args[i]))) {
      return known.result;
    }
    last = { args, result: compute(...args) };
    return last.result;
  };
}
