/** Events that the host sends to the page. The order is the order of their registration with the host. */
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
