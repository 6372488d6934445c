import { isEqual } from 'es-toolkit';

/** The new value of every field that differs. Fields that only the new state has are not looked at. */
export function getUpdatedFields<State extends object>(oldState: State, newState: State): Partial<State> {
  const updated: Partial<State> = {};
  for (const key of Object.keys(oldState) as (keyof State)[]) {
    if (!isEqual(oldState[key], newState[key])) updated[key] = newState[key];
  }
  return updated;
}

/** Whether there is anything to send: absent values are left out of requests. */
export const needUpdate = (updatedFields: object): boolean =>
  Object.values(updatedFields).some((value) => value !== undefined);
