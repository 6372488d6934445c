/** A store action. The payload is there only when its creator makes one. */
export type Action<Type extends string = string, Payload = undefined> = [Payload] extends [undefined]
  ? { type: Type }
  : { type: Type; payload: Payload };

/** Creates actions of one type. `getType` returns that type, so that handlers can filter actions by creator. */
interface ActionCreator<Type extends string, Args extends unknown[], Payload> {
  (...args: Args): Action<Type, Payload>;
  getType(): Type;
}

export function createAction<Type extends string>(type: Type): ActionCreator<Type, [], undefined>;
export function createAction<Type extends string, Args extends unknown[], Payload>(
  type: Type,
  createPayload: (...args: Args) => Payload,
): ActionCreator<Type, Args, Payload>;
export function createAction(type: string, createPayload?: (...args: unknown[]) => unknown) {
  const create = (...args: unknown[]) =>
    createPayload ? { type, payload: createPayload(...args) } : { type };
  return Object.assign(create, { getType: () => type });
}

interface TypedCreator {
  (...args: never[]): { type: string };
  getType(): string;
}

/** Returns a type guard for the actions of the given creators. */
export const isActionOf =
  <Creators extends [TypedCreator, ...TypedCreator[]]>(...creators: Creators) =>
  (action: { type: string }): action is ReturnType<Creators[number]> =>
    creators.some((creator) => creator.getType() === action.type);
