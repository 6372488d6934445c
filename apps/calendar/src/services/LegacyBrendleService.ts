/*
 * Relays changes of the calendar's form to a form object that the legacy front end supplies.
 * `updateField` turns a change into one or more setter calls, and these, like direct calls of the
 * setters, end in `forward`. A value gets through only if a form is attached and
 * `window.brendlenewevent` is truthy at that moment. The two conditions are independent, and
 * values that are held back are dropped, not queued.
 */
import type { ReminderRecord } from '@quillon/calendar-api';
import { BehaviorSubject } from 'rxjs';
import { parseReminders } from '../helpers/reminders/unitReminders';
import type { FormDates } from './HubService';
import { LegacyBrendleFields } from './LegacyBrendleFields';

declare global {
  interface Window {
    /** Set by the legacy front end while its form creates a new event. */
    brendlenewevent?: unknown;
  }
}

type LegacySetter =
  | 'setCalendar'
  | 'setDescription'
  | 'setSummary'
  | 'setOrganizer'
  | 'setDtStart'
  | 'setDtEnd'
  | 'setFullDay'
  | 'setReminders'
  | 'setAttendees'
  | 'setCall'
  | 'setLocation'
  | 'setCallComplete'
  | 'setRecurrence';

/** The large event form of the legacy front end. */
export type LegacyBrendle = Record<LegacySetter, (value: unknown) => void>;

/**
 * The fields whose values are passed on unchanged by one setter; the other two need a conversion
 * or several calls.
 */
type PlainField = Exclude<LegacyBrendleFields, LegacyBrendleFields.DATE | LegacyBrendleFields.REMINDERS>;

type LegacyFieldChange =
  | { field: LegacyBrendleFields.DATE; value: FormDates }
  | { field: LegacyBrendleFields.REMINDERS; value: readonly ReminderRecord[] }
  | { field: PlainField; value: unknown };

/**
 * The `Record` type makes a new plain field a compile error until it has a setter here.
 */
const legacySetters: Readonly<Record<PlainField, LegacySetter>> = {
  [LegacyBrendleFields.CALENDAR]: 'setCalendar',
  [LegacyBrendleFields.TITLE]: 'setSummary',
  [LegacyBrendleFields.DESCRIPTION]: 'setDescription',
  [LegacyBrendleFields.ORGANIZER]: 'setOrganizer',
  [LegacyBrendleFields.LOCATION]: 'setLocation',
  [LegacyBrendleFields.ATTENDEES]: 'setAttendees',
  [LegacyBrendleFields.CALL]: 'setCall',
  [LegacyBrendleFields.IS_CALL_COMPLETE]: 'setCallComplete',
  [LegacyBrendleFields.FULL_DAY]: 'setFullDay',
};

/**
 * Copies the fields of the form to the legacy front end's form while that form creates a new event. Otherwise the
 * setters do nothing.
 */
export class LegacyBrendleService {
  /**
   * Tells whether a form is attached, which says nothing about the new-event flag.
   */
  readonly hasBrendle = new BehaviorSubject(false);
  private brendle: LegacyBrendle | null = null;

  /** Ignored while another form is attached. */
  setLegacyBrendle(brendle: LegacyBrendle): void {
    if (this.brendle) return;
    this.brendle = brendle;
    this.hasBrendle.next(true);
  }

  /**
   * Detaches the form, after which `setLegacyBrendle` accepts another. The new-event flag stays as
   * it is.
   */
  destroyLegacyBrendle(): void {
    this.brendle = null;
    this.hasBrendle.next(false);
  }

  isBrendleNewEvent(): boolean {
    return Boolean(window.brendlenewevent);
  }

  clearBrendleNewEvent(): void {
    if (this.isBrendleNewEvent()) window.brendlenewevent = null;
  }

  /**
   * As arrow functions, the setters keep `this` when they are passed on as callbacks.
   */
  setCalendar = (calendar: unknown) => this.forward('setCalendar', calendar);
  setDescription = (description: unknown) => this.forward('setDescription', description);
  setTitle = (title: unknown) => this.forward('setSummary', title);
  setOrganizer = (organizer: unknown) => this.forward('setOrganizer', organizer);
  setFrom = (from: unknown) => this.forward('setDtStart', from);
  setTo = (to: unknown) => this.forward('setDtEnd', to);
  setFullDay = (fullDay: unknown) => this.forward('setFullDay', fullDay);
  setReminders = (reminders: readonly ReminderRecord[]) =>
    this.forward('setReminders', parseReminders(reminders));
  setAttendees = (attendees: unknown) => this.forward('setAttendees', attendees);
  setCall = (url: unknown) => this.forward('setCall', url);
  setLocation = (location: unknown) => this.forward('setLocation', location);
  setCallComplete = (isComplete: unknown) => this.forward('setCallComplete', isComplete);
  setRecurrence = (recurrence: unknown) => this.forward('setRecurrence', recurrence);

  updateField({ field, value }: LegacyFieldChange): void {
    if (field === LegacyBrendleFields.DATE) {
      // Dates go over as milliseconds since the epoch: `new Date(1000)` arrives as 1000.
      this.setFrom(value.from.getTime());
      this.setTo(value.to.getTime());
      this.setFullDay(value.fullDay);
    } else if (field === LegacyBrendleFields.REMINDERS) {
      this.setReminders(value);
    } else {
      // Can be undefined despite the type of the map, if a caller casts some other string to a
      // field; such a change is ignored.
      const setter: LegacySetter | undefined = legacySetters[field];
      if (setter) this.forward(setter, value);
    }
  }

  private forward(setter: LegacySetter, value: unknown): void {
    // The flag is read anew for each value, since it can change while the form is attached.
    if (this.isBrendleNewEvent()) this.brendle?.[setter](value);
  }
}
