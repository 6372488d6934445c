/** Any action of the store. `isActionOf` narrows it to the actions of certain creators. */
export interface StoreAction {
  type: string;
  payload?: unknown;
}
