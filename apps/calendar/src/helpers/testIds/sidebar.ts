export const SIDEBAR_TEST_IDS = {
  sidebar: 'sidebar',
  /** A row of the list; `key` is the calendar's title, or its uid for holiday calendars. */
  calendar: (key: string) => `sidebar-calendar-${key}`,
  editCalendar: (key: string) => `sidebar-edit-calendar-${key}`,
  checkbox: (color: string) => `sidebar-calendar-checkbox-${color}`,
  createCalendar: (type: string) => `sidebar-create-calendar-${type}`,
  datePicker: 'sidebar-date-picker',
};
