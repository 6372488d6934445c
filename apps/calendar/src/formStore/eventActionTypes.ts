/** Actions of the event forms that the pages around them listen to. */
export enum EEditEventActions {
  START = '@edit/START',
  EDIT_ERROR = '@edit/CHANGE_ERROR',
  ACCEPT_EVENT_START = '@edit/ACCEPT_EVENT_START',
  UPDATE_SUCCESS = '@edit/UPDATE_SUCCESS',
  SET_STATUS = '@edit/SET_STATUS',
}

export enum ECreateEventsActions {
  CREATE_SUCCEEDED = '@create/CREATE_SUCCEEDED',
}
