/** Any action of the store; handlers and reducers narrow it with `isActionOf`. */
export interface StoreAction {
  type: string;
  payload?: unknown;
}
