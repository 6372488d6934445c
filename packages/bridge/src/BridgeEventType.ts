/** Events that the host sends to the page, in the order in which they are registered with the host. */
export enum BridgeEventType {
  SetTheme = 'SetTheme',
  TabPressed = 'TabPressed',
  BackPressed = 'BackPressed',
  ReadDataResult = 'ReadDataResult',
  ToggleSidebar = 'ToggleSidebar',
  OpenAgendaView = 'OpenAgendaView',
  OpenDayView = 'OpenDayView',
  OpenEventView = 'OpenEventView',
  SetConfig = 'SetConfig',
  Poll = 'Poll',
  GetAuthSuccess = 'GetAuthSuccess',
  Ping = 'Ping',
  SetOauthToken = 'SetOauthToken',
  SetOauthTokenFailed = 'SetOauthTokenFailed',
  RefreshOauthToken = 'RefreshOauthToken',
}
