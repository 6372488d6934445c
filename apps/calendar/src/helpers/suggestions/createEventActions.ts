/*
 * Defines the cards that suggest events. Each card is written in a compact form, and makeAction
 * expands it once, at module load, into the action that the interface uses. The dates are computed
 * later: the selected day goes to getSuggestedDate, and the resulting start goes to both
 * getDescription and getCreateEventPayload. Card texts that name a fixed weekday rely on that
 * order, since they do not check the date they receive.
 */
import { nextDate, type ReminderRecord, ReminderType, SEC_IN_WEEK } from '@quillon/calendar-api';
import { addDays, format, isWeekend, nextMonday, set } from 'date-fns';
import { Appearance } from '../../utils/appearance';
import { formatMonthDate, formatWeekday } from '../dateFormat';
import { AutoFocusField } from '../deepLinks';
import type { RecurrenceRule } from '../recurrence/rule';
import { fakeEveryday, fakeEveryMonth, fakeEveryWeek, fakeEveryYear, fakeWeekday } from './recurrencePresets';

/**
 * All cards share this background in the dark theme; only the light colour differs from card to
 * card.
 */
const BG_COLOR_DARK = 'var(--orvelui--color_background_tertiary)';

/**
 * The values that prefill the creation form. They travel in its URL, so each field has to survive
 * conversion to query parameters and back.
 */
interface SuggestionPayload {
  title: string;
  from: Date;
  /**
   * Either true or absent, never false.
   */
  fullDay?: true;
  recurrence?: RecurrenceRule;
  reminders: ReminderRecord[];
  focus?: AutoFocusField;
}

type PictureSubject =
  | 'birthday'
  | 'call'
  | 'remindTomorrow'
  | 'fullDay'
  | 'planDay'
  | 'everyWeek'
  | 'payBills'
  | 'hobby'
  | 'morningWorkout';

/** A card that suggests an event, and opens the creation form already filled in. */
export interface CreateEventAction {
  /** Suffix of the card's counter names. */
  id: string;
  getTitle(date: Date): string;
  getDescription(date: Date): string;
  buttonText: string;
  backgroundColor: Record<Appearance, string>;
  /** Names of pictures. */
  backgroundImage: Record<Appearance, `${PictureSubject}Bg` | `${PictureSubject}BgDark`>;
  /** Returns the start that the card suggests if the given day is selected. */
  getSuggestedDate(selectedDate: Date): Date;
  getCreateEventPayload(suggestedDate: Date): SuggestionPayload;
}

/**
 * Clears the minutes, seconds and milliseconds too, so the time of the selected date does not
 * matter. Returns a new date and leaves the argument unchanged.
 */
const at = (day: Date, hours: number) => set(day, { hours, minutes: 0, seconds: 0, milliseconds: 0 });
const tomorrowAt = (hours: number) => (day: Date) => at(addDays(day, 1), hours);
/**
 * nextMonday is strictly later than the given day: if Monday, 26 October is selected, the result
 * is Monday, 2 November.
 */
const nextMondayAt = (hours: number) => (day: Date) => at(nextMonday(day), hours);

const time = (date: Date) => format(date, 'H:mm');
/**
 * The weekday text can be relative: with the clock at 14 October, noon on the 15th gives "12:00,
 * завтра".
 */
const timeAndWeekday = (date: Date) => `${time(date)}, ${formatWeekday(date)}`;

/**
 * The interval counts seconds before the start, so 0 fires at the start itself.
 */
const reminder = (interval: number): ReminderRecord => ({ type: ReminderType.push, interval });

/**
 * The source form of a card. It holds only what differs between cards; makeAction adds the rest.
 */
interface Card {
  id: string;
  title: string;
  getDescription(date: Date): string;
  lightColor: string;
  picture: PictureSubject;
  getSuggestedDate(selectedDate: Date): Date;
  /**
   * Leaves out the start, which is known only once a day is selected, and the reminders, which are
   * listed below as plain numbers.
   */
  payload: Omit<SuggestionPayload, 'from' | 'reminders'>;
  /** Seconds before the start. Defaults to one reminder at the start. */
  reminders?: number[];
}

/**
 * The rest parameter holds getDescription and getSuggestedDate, which are copied unchanged. A new
 * Card field that is not destructured here would end up on the action as well.
 */
const makeAction = ({
  id,
  title,
  lightColor,
  picture,
  payload,
  reminders = [0],
  ...dates
}: Card): CreateEventAction => ({
  id,
  ...dates,
  // The interface passes a date, but these cards have fixed titles and ignore it.
  getTitle: () => title,
  buttonText: 'Добавить',
  backgroundColor: { [Appearance.LIGHT]: lightColor, [Appearance.DARK]: BG_COLOR_DARK },
  backgroundImage: { [Appearance.LIGHT]: `${picture}Bg`, [Appearance.DARK]: `${picture}BgDark` },
  // Uses the given start as it is, without calling getSuggestedDate again. For the birthday card,
  // [SEC_IN_WEEK, 0] becomes two push reminders: one a week ahead and one at the start. The
  // recurrence object is shared between payloads, so callers must not modify it.
  getCreateEventPayload: (from) => ({ ...payload, from, reminders: reminders.map(reminder) }),
});

const cards: Card[] = [
  {
    id: 'birthday',
    title: 'Дни рождения',
    getDescription: (date) => `${time(date)}, ежегодно`,
    lightColor: '#E7FCF5',
    picture: 'birthday',
    // Suggests the selected day itself, unlike the cards that move to the next day or to a Monday.
    getSuggestedDate: (day) => at(day, 10),
    payload: { title: 'День рождения ', recurrence: fakeEveryYear, focus: AutoFocusField.title },
    reminders: [SEC_IN_WEEK, 0],
  },
  {
    id: 'call',
    title: 'Не забыть позвонить',
    getDescription: timeAndWeekday,
    lightColor: '#F2EAFF',
    picture: 'call',
    getSuggestedDate: tomorrowAt(12),
    payload: { title: 'Позвонить ', focus: AutoFocusField.title },
  },
  {
    id: 'remind_tomorrow',
    title: 'Напомнить завтра',
    getDescription: timeAndWeekday,
    lightColor: '#FFF8DF',
    picture: 'remindTomorrow',
    getSuggestedDate: tomorrowAt(12),
    payload: { title: '', focus: AutoFocusField.title },
  },
  {
    id: 'full_day',
    title: 'Событие на весь день',
    getDescription: formatWeekday,
    lightColor: '#E0FAFF',
    picture: 'fullDay',
    getSuggestedDate: tomorrowAt(8),
    payload: { title: '', fullDay: true, focus: AutoFocusField.title },
  },
  {
    id: 'plan_day',
    title: 'Спланировать день',
    getDescription: (date) => `${time(date)}, по будням`,
    lightColor: '#FFF0E7',
    picture: 'planDay',
    // Moves a weekend to Monday so that the first event falls on a day of the weekday recurrence:
    // Saturday the 17th gives Monday the 19th, while Wednesday the 14th stays.
    getSuggestedDate: (day) => at(isWeekend(day) ? nextMonday(day) : day, 10),
    payload: { title: 'Запланировать дела', recurrence: fakeWeekday, focus: AutoFocusField.recurrence },
  },
  {
    id: 'every_week',
    title: 'Каждую неделю',
    // The weekday is fixed text. It is true because nextMondayAt returns only Mondays, so the two
    // have to change together.
    getDescription: (date) => `${time(date)}, по понедельникам`,
    lightColor: '#DEFFE9',
    picture: 'everyWeek',
    getSuggestedDate: nextMondayAt(12),
    payload: { title: '', recurrence: fakeEveryWeek, focus: AutoFocusField.title },
  },
  {
    id: 'pay_bills',
    title: 'Оплата за квартиру',
    getDescription: (date) => `${time(date)}, ${formatMonthDate(date)}, каждый месяц`,
    lightColor: '#F0F4FF',
    picture: 'payBills',
    // Finds the coming 25th: 14 October gives 25 October, and 26 October gives 25 November. The
    // monthly recurrence then repeats from that date.
    getSuggestedDate: (day) => at(nextDate(day, 25), 18),
    payload: { title: 'Заплатить за квартиру', recurrence: fakeEveryMonth, focus: AutoFocusField.dateStart },
  },
  {
    id: 'hobby',
    title: 'Заняться хобби',
    getDescription: (date) => `${time(date)}, по понедельникам`,
    lightColor: '#FFE8F3',
    picture: 'hobby',
    getSuggestedDate: nextMondayAt(20),
    payload: { title: '', recurrence: fakeEveryWeek, focus: AutoFocusField.title },
  },
  {
    id: 'morning_workout',
    title: 'Утренняя зарядка',
    getDescription: (date) => `${time(date)}, каждый день`,
    lightColor: '#E3E8FF',
    picture: 'morningWorkout',
    getSuggestedDate: tomorrowAt(8),
    payload: { title: 'Утренняя зарядка', recurrence: fakeEveryday },
  },
];

/**
 * Keeps the order of the list above. Tests find a card by its id, so ids have to be unique.
 */
export const createEventActions: readonly CreateEventAction[] = cards.map(makeAction);
