/** Actions of the event forms that the pages around them listen to. */
export enum EEditEventActions {
  START = '@edit/START',
  EDIT_ERROR = '@edit/CHANGE_ERROR',
}

export enum ECreateEventsActions {
  CREATE_SUCCEEDED = '@create/CREATE_SUCCEEDED',
}
