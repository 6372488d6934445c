import type { StoreAction } from '../StoreAction';

interface Creator {
  (...args: never[]): { type: string; payload?: unknown };
  getType(): string;
}

type PayloadOf<ActionCreator extends Creator> =
  ReturnType<ActionCreator> extends { payload: infer Payload } ? Payload : undefined;

type Reduce<State> = (state: State, payload: never) => State;

interface Case<State> {
  types: string[];
  reduce: Reduce<State>;
}

/** Defines how a reducer handles the actions of the given creators. */
export const on = <State, Creators extends readonly Creator[]>(
  creators: Creators,
  reduce: (state: State, payload: PayloadOf<Creators[number]>) => NoInfer<State>,
): Case<State> => ({ types: creators.map((creator) => creator.getType()), reduce });

/** Creates a reducer that handles the given actions and ignores all others. */
export function reduceBy<State>(initialState: State, ...cases: Case<State>[]) {
  const reducers = new Map(cases.flatMap(({ types, reduce }) => types.map((type) => [type, reduce])));
  return (state = initialState, action: StoreAction): State => {
    const reduce = reducers.get(action.type);
    return reduce ? reduce(state, action.payload as never) : state;
  };
}

/** Replaces the state with the payload. */
export const replace = <State>(_state: State, payload: State): State => payload;
