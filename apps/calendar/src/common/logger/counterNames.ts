/** The counter projects. `getCounterProject` selects one by the source that the client was opened from. */
export enum EZorvanProject {
  /**
   * The fallback: getCounterProject returns it for a source that has no entry in its map.
   */
  CALENDAR = 'calendar',
  /**
   * Selected for Source.TOUCH. LoggerService sends the value as the parameter "p" of its hits and
   * of its failure report, so changing the string moves the counts to another project.
   */
  CALENDAR_MOBILE_WEB = 'calendar-mobile-web',
  /**
   * Shared by two sources, SUPERAPP and WEBVIEW, so their hits can't be told apart by project.
   */
  CALENDAR_SUPERAPP = 'calendar-superapp',
  CALENDAR_NEW_WEB = 'calendar-new-web',
  CALENDAR_KONVO_TOUCH = 'calendar-konvo-touch',
  /**
   * The value has no "-desktop" suffix, unlike the key, and it is the beginning of the touch
   * project's value. Compare whole strings when telling the two apart.
   */
  CALENDAR_KONVO_DESKTOP = 'calendar-konvo',
}

/** The form types (the first three) and the parts of a form that counters refer to. */
export enum EZorvanTFeatures {
  /**
   * A form type goes in front of the action: "create" with "click_title" gives
   * "create_click_title".
   */
  CREATE_FORM = 'create',
  EDIT_FORM = 'edit',
  EDIT_FORM_TOUCH = 'edit-touch',
  /**
   * From here on the values are targets, which follow the action. Their words are joined by
   * hyphens, because "_" separates the parts of a counter name.
   */
  MORE_BUTTON = 'more',
  DESCRIPTION_INPUT = 'description',
  TITLE_INPUT = 'title',
  CROSS_BUTTON = 'cross',
  CALENDARS = 'calendars',
  /**
   * Combined with five actions below: click, open, close, delete and select.
   */
  ATTENDEES = 'attendees',
  SUGGESTS = 'suggests',
  EVENT_LOCATION_INPUT = 'event-location',
  /**
   * Begins with the value of EVENT_LOCATION_INPUT, so a search for the prefix
   * "create_click_event-location" finds the hits of both.
   */
  EVENT_LOCATION_GEO = 'event-location-geo',
  PHONE = 'phone',
  REMINDER_SELECT = 'reminder-select',
  REMINDER_ADD_BUTTON = 'reminder-add-button',
  REMINDER_DELETE_BUTTON = 'reminder-delete-button',
  CALL_CREATE_BUTTON = 'call-create-button',
  CALL_COPY_BUTTON = 'call-copy-button',
  CALL_HELP = 'call-help',
  DATE_FROM = 'date-from',
  DATE_TO = 'date-to',
  TIME_FROM = 'time-from',
  TIME_TO = 'time-to',
  NEXT_24_HOURS = 'next-24-hours',
  FULL_DAY = 'fullday',
  REPEAT_EVENT = 'repeat-event',
  /**
   * Used with render, so renderSymbolCounterError("create") gives "create_render_symbol-counter",
   * without the word "error".
   */
  SYMBOL_COUNTER = 'symbol-counter',
  SEND_TO_ALL = 'send-to-all',
  /**
   * This target and the next are combined with click, so openAttach("edit") gives
   * "edit_click_attach".
   */
  OPEN_ATTACH = 'attach',
  OPEN_MESSAGE = 'message',
}

/**
 * The outer call fixes the action and the inner one adds the target. An absent or empty target
 * gives the bare name without a trailing "_", which the whole-form counters such as
 * "create_render" rely on.
 */
const action =
  (name: string) =>
  (target = '') =>
    target ? `${name}_${target}` : name;

/** Names of actions, with an optional target: "click", "click_title". */
export const EZorvanActions = {
  render: action('render'),
  success: action('success'),
  reject: action('reject'),
  submit: action('submit'),
  click: action('click'),
  mouseEnter: action('mouseenter'),
  open: action('open'),
  close: action('close'),
  select: action('select'),
  delete: action('delete'),
  cancel: action('cancel'),
};

/** Makes counter names that begin with the form's type: "create_click_title". */
export const formZorvanCreator = (base: string) => (formType: string) =>
  base ? `${formType}_${base}` : formType;

/**
 * "delete" is a reserved word and can't be a variable name, so deleteAttendee calls it through
 * EZorvanActions.
 */
const { render, success, reject, submit, click, mouseEnter, open, close, select, cancel } = EZorvanActions;

/**
 * Each entry is a function that still needs the form type. The action and target are joined once,
 * when the module loads, and the type is put in front on each call: clickTitle("edit") gives
 * "edit_click_title", and cancelForm("edit") gives "edit_cancel". clickCustomReminder passes a
 * ready-made string instead of using an action, so its target comes first:
 * "create_custom-reminder_clk".
 */
export const EFormZorvanNames = {
  renderForm: formZorvanCreator(render()),
  successForm: formZorvanCreator(success()),
  rejectForm: formZorvanCreator(reject()),
  submitForm: formZorvanCreator(submit()),
  cancelForm: formZorvanCreator(cancel()),
  clickMoreForm: formZorvanCreator(click(EZorvanTFeatures.MORE_BUTTON)),
  clickDescription: formZorvanCreator(click(EZorvanTFeatures.DESCRIPTION_INPUT)),
  clickTitle: formZorvanCreator(click(EZorvanTFeatures.TITLE_INPUT)),
  clickCross: formZorvanCreator(click(EZorvanTFeatures.CROSS_BUTTON)),
  clickCalendars: formZorvanCreator(click(EZorvanTFeatures.CALENDARS)),
  clickAttendees: formZorvanCreator(click(EZorvanTFeatures.ATTENDEES)),
  clickLocation: formZorvanCreator(click(EZorvanTFeatures.EVENT_LOCATION_INPUT)),
  renderLocationGeo: formZorvanCreator(render(EZorvanTFeatures.EVENT_LOCATION_GEO)),
  clickLocationGeo: formZorvanCreator(click(EZorvanTFeatures.EVENT_LOCATION_GEO)),
  renderPhone: formZorvanCreator(render(EZorvanTFeatures.PHONE)),
  clickPhone: formZorvanCreator(click(EZorvanTFeatures.PHONE)),
  clickReminderSelect: formZorvanCreator(click(EZorvanTFeatures.REMINDER_SELECT)),
  clickReminderAdd: formZorvanCreator(click(EZorvanTFeatures.REMINDER_ADD_BUTTON)),
  clickReminderDelete: formZorvanCreator(click(EZorvanTFeatures.REMINDER_DELETE_BUTTON)),
  clickCustomReminder: formZorvanCreator('custom-reminder_clk'),
  mouseEnterCallHelp: formZorvanCreator(mouseEnter(EZorvanTFeatures.CALL_HELP)),
  clickDateFrom: formZorvanCreator(click(EZorvanTFeatures.DATE_FROM)),
  clickDateTo: formZorvanCreator(click(EZorvanTFeatures.DATE_TO)),
  clickTimeFrom: formZorvanCreator(click(EZorvanTFeatures.TIME_FROM)),
  clickTimeTo: formZorvanCreator(click(EZorvanTFeatures.TIME_TO)),
  clickNext24Hours: formZorvanCreator(click(EZorvanTFeatures.NEXT_24_HOURS)),
  clickFullDay: formZorvanCreator(click(EZorvanTFeatures.FULL_DAY)),
  openAttendees: formZorvanCreator(open(EZorvanTFeatures.ATTENDEES)),
  closeAttendees: formZorvanCreator(close(EZorvanTFeatures.ATTENDEES)),
  deleteAttendee: formZorvanCreator(EZorvanActions.delete(EZorvanTFeatures.ATTENDEES)),
  selectAttendee: formZorvanCreator(select(EZorvanTFeatures.ATTENDEES)),
  clickSuggest: formZorvanCreator(click(EZorvanTFeatures.SUGGESTS)),
  renderSuggests: formZorvanCreator(render(EZorvanTFeatures.SUGGESTS)),
  clickRecurrenceEvent: formZorvanCreator(click(EZorvanTFeatures.REPEAT_EVENT)),
  renderSymbolCounterError: formZorvanCreator(render(EZorvanTFeatures.SYMBOL_COUNTER)),
  clickSendToAll: formZorvanCreator(click(EZorvanTFeatures.SEND_TO_ALL)),
  openMessage: formZorvanCreator(click(EZorvanTFeatures.OPEN_MESSAGE)),
  openAttach: formZorvanCreator(click(EZorvanTFeatures.OPEN_ATTACH)),
};

/** Counters of the call-link field. */
export enum ZorvanCallNames {
  /**
   * These are complete names that take no form type. Where both variants exist, the "new_form_"
   * prefix distinguishes them, as here and in the next entry.
   */
  CLICK_CREATE_NEW_FORM = 'new_form_create_call_click',
  CLICK_CREATE = 'create_call_click',
  CLICK_COPY = 'new_form_copy_call_link',
  CLICK_DELETE = 'new_form_delete_call_link',
  CLICK_LINK = 'new_form_open_call_link',
  /**
   * Pairs with the entry below, which counts the same thing under the "new_form_" prefix.
   */
  CREATE_EVENT_WITH_CALL = 'create_with_call',
  CREATE_EVENT_WITH_CALL_NEW_FORM = 'new_form_create_with_call',
  PASTE_ANOTHER_URL = 'new_form_paste_another_url',
  CREATE_CALL_SUCCESS = 'create_call_success',
  CREATE_CALL_MENU_OPEN = 'create_call_menu_open',
}
