/** The first page that a launch address asks for. */
export enum View {
  day = 'day',
  agenda = 'agenda',
}

/** Who opened the creation form. */
export enum CreateEventSource {
  superApp = 'superapp',
  calvora = 'calvora',
  onboarding = 'onboarding',
}

export enum OpenEventSource {
  calvora = 'calvora',
}

/** The field of the creation form that takes the focus. */
export enum AutoFocusField {
  title = 'title',
  recurrence = 'recurrence',
  dateStart = 'dateStart',
}

/** What a launch address asks to do. */
export enum Action {
  openEvent = 'openEvent',
  createEvent = 'createEvent',
  openCalendar = 'openCalendar',
  openImportCalendarLinkForm = 'openImportCalendarLinkForm',
}
