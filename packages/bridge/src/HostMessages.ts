/** What the client says to the host: each message with its parameters. */
export interface HostMessages {
  /** Always the first one, apart from those that a start needs. */
  onAppLoaded: [];
  SendLog: [line: string];
  ShowSpinner: [];
  HideSpinner: [];
  /** What the host is to draw around the page now shown. */
  onRouteChange: [
    routeName: string | undefined,
    title: string | null,
    needCalendarToolbar: boolean,
    needBottomBar: boolean,
    showBackButton: boolean,
  ];
  /** Answers "BackPressed": whether the host is to leave the web view. */
  onBackPressed: [isExit: boolean];
  /** The day now shown, in epoch milliseconds. */
  onDateChanged: [day: number];
  onErrorOccurred: [title: string, text: string];
  /** Opens an absolute address, of this client or of the host's own pages, in a view above this one. */
  OpenPopup: [address: string];
  /** Closes the view that the client runs in. */
  ClosePopup: [];
  /** Answers "Ping". */
  Pong: [];
  /** The login is lost. The host answers with "GetAuthSuccess". */
  HandleAuthError: [];
  /** The host answers with "SetOauthToken" or "SetOauthTokenFailed". */
  RefreshOauthToken: [];

  ReadData: [request: { key: string }];
  ReadDataV2: [key: string];
  StoreData: [item: { key: string; data: string }];
  StoreDataV2: [key: string, data: string];
  ClearData: [];
}

export type HostMessage = keyof HostMessages;

/** The messages that have no parameters. */
export type PlainHostMessage = {
  [Name in HostMessage]: HostMessages[Name] extends [] ? Name : never;
}[HostMessage];
