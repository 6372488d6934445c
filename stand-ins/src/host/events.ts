/** All events that a host can send, with an example payload where one is needed. */
export const hostEvents: Record<string, () => unknown> = {
  SetTheme: () => 'dark',
  TabPressed: () => undefined,
  BackPressed: () => undefined,
  ReadDataResult: () => ({ key: '', data: '' }),
  ToggleSidebar: () => undefined,
  OpenAgendaView: () => Date.now(),
  OpenDayView: () => Date.now(),
  OpenEventView: () => ({ uid: '', calendar: '', recurrenceId: null }),
  SetConfig: () => ({}),
  Poll: () => undefined,
  GetAuthSuccess: () => undefined,
  Ping: () => undefined,
  SetOauthToken: () => 'token',
  SetOauthTokenFailed: () => undefined,
  RefreshOauthToken: () => undefined,
};
