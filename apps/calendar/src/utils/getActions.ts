type AnyFunction = (...args: never[]) => unknown;

type BoundActions<Creators, Result> = {
  [Name in keyof Creators as Creators[Name] extends AnyFunction ? Name : never]: (
    ...args: Creators[Name] extends (...args: infer Args) => unknown ? Args : never
  ) => Result;
};

/** Returns, for each action creator, a function with the same name that dispatches the created action. */
export function getActions<Creators extends object, Result>(
  dispatch: (action: never) => Result,
  actionCreators: Creators,
): BoundActions<Creators, Result> {
  const bound = Object.entries(actionCreators)
    .filter(([, create]) => typeof create === 'function')
    .map(([name, create]) => [name, (...args: unknown[]) => dispatch(create(...args) as never)]);
  return Object.fromEntries(bound);
}
