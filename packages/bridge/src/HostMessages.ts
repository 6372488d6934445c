/** The messages that the client sends to the host, with their parameters. */
export interface HostMessages {
  /** Sent before all other messages, except those that startup needs. */
  onAppLoaded: [];
  SendLog: [line: string];
  ShowSpinner: [];
  HideSpinner: [];
  /** Tells the host what to draw around the current page. */
  onRouteChange: [
    routeName: string | undefined,
    title: string | null,
    needCalendarToolbar: boolean,
    needBottomBar: boolean,
    showBackButton: boolean,
  ];
  /** Response to "BackPressed": whether the host should leave the web view. */
  onBackPressed: [isExit: boolean];
  /** The day that is on screen, in epoch milliseconds. */
  onDateChanged: [day: number];
  onErrorOccurred: [title: string, text: string];
  /** Opens an absolute URL, either of this client or of a page of the host, in a view on top of this one. */
  OpenPopup: [address: string];
  /** Closes the view that the client runs in. */
  ClosePopup: [];
  /** Response to "Ping". */
  Pong: [];
  /** Reports that the login was lost. The host responds with "GetAuthSuccess". */
  HandleAuthError: [];
  /** The host responds with "SetOauthToken" or "SetOauthTokenFailed". */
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
