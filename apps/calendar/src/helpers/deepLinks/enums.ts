/** The start page requested by the launch URL. */
export enum View {
  day = 'day',
  agenda = 'agenda',
}

/** Where the creation form was opened from. */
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

/** The action requested by the launch URL. */
export enum Action {
  openEvent = 'openEvent',
  createEvent = 'createEvent',
  openCalendar = 'openCalendar',
  openImportCalendarLinkForm = 'openImportCalendarLinkForm',
}
