import { isEqual } from 'es-toolkit';

/** Returns the new values of all changed fields. Ignores fields that exist only in the new state. */
export function getUpdatedFields<State extends object>(oldState: State, newState: State): Partial<State> {
  const updated: Partial<State> = {};
  for (const key of Object.keys(oldState) as (keyof State)[]) {
    if (!isEqual(oldState[key], newState[key])) updated[key] = newState[key];
  }
  return updated;
}

/** Whether there is anything to send. Undefined values are omitted from requests. */
export const needUpdate = (updatedFields: object): boolean =>
  Object.values(updatedFields).some((value) => value !== undefined);
