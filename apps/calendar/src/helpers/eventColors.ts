import { AttendeeStatus } from '@quillon/calendar-api';
import { formatHex, formatRgba, parseColor } from '@tarnwick/orvelui-tokens/processors/colorText';
import { Appearance } from '../utils/appearance';

type CalendarColor = string | null | undefined;

/** The colour of events whose calendar has none. */
export const defaultCalendarColor = '#9EDBFF';

/** The light theme's secondary text colour, used in both themes. */
const UNANSWERED_BORDER = '#93969B';

const DARKENING = 0.57;

/** Other calendar apps may set colours with 3 digits, or with 8 that include opacity, which is dropped. */
const toSixDigits = (color: string) =>
  color.replace(/^#(\w)(\w)(\w)$/, '#$1$1$2$2$3$3').replace(/^(#\w{6})\w\w$/, '$1');

const readColor = (color: CalendarColor) =>
  parseColor(toSixDigits(color || '')) ?? parseColor(defaultCalendarColor)!;

/** Reduces the colour's lightness by 57 percentage points and keeps its hue and saturation. */
export function darkenColor(calendarColor: CalendarColor): string {
  const { red, green, blue, opacity } = readColor(calendarColor);
  const max = Math.max(red, green, blue) / 255;
  const min = Math.min(red, green, blue) / 255;
  const chroma = max - min;
  const lightness = (max + min) / 2;
  const saturation = chroma && chroma / (1 - Math.abs(2 * lightness - 1));

  const darkLightness = Math.max(lightness - DARKENING, 0);
  const darkChroma = saturation * (1 - Math.abs(2 * darkLightness - 1));
  const darkMin = darkLightness - darkChroma / 2;
  // Hue and saturation stay the same, so each channel keeps its relative position between the lowest and the highest.
  const darken = (channel: number) =>
    Math.round((darkMin + (chroma && ((channel / 255 - min) / chroma) * darkChroma)) * 255);

  return formatHex({ red: darken(red), green: darken(green), blue: darken(blue), opacity }).toLowerCase();
}

export const getEventOpacityColor = (color: CalendarColor, isPassed: boolean, isDragging: boolean): string =>
  formatRgba(readColor(color), isDragging || isPassed ? 0.4 : 0.9);

export const getEventTextColor = (calendarColor: CalendarColor, appearance: Appearance): string =>
  appearance === Appearance.DARK ? calendarColor || defaultCalendarColor : darkenColor(calendarColor);

/** The fill of the event that is being created. */
export const getTemporaryEventBG = (calendarColor: CalendarColor, appearance: Appearance) =>
  appearance === Appearance.DARK ? darkenColor(calendarColor) : (calendarColor ?? undefined);

export function gradientBG(color: string): string {
  const background = 'var(--orvelui--color_background_content)';
  return `repeating-linear-gradient(135deg, ${background} 0, ${background} 4px, ${color} 4px, ${color} 8px)`;
}

interface EventColorOptions {
  calendarColor?: CalendarColor;
  appearance?: Appearance;
  /** The user's response to the invitation. */
  eventStatus?: AttendeeStatus;
  /** Whether the event is open in the form: a new event, or a saved one if `isEdit` is set. */
  isActive?: boolean;
  isEdit?: boolean;
  isPassed?: boolean;
  isDragging?: boolean;
}

/** An event's fill: solid when accepted, striped for "maybe", none while unanswered or declined. */
export function getEventBG({
  calendarColor,
  appearance = Appearance.LIGHT,
  eventStatus = AttendeeStatus.ACCEPTED,
  isActive = false,
  isEdit = false,
  isPassed = false,
  isDragging = false,
}: EventColorOptions): string | undefined {
  if (isActive && !isEdit) {
    return getTemporaryEventBG(calendarColor, appearance);
  }
  const base = appearance === Appearance.DARK ? darkenColor(calendarColor) : calendarColor;
  switch (eventStatus) {
    case AttendeeStatus.ACCEPTED:
      return getEventOpacityColor(base, isPassed && !isActive, isDragging);
    case AttendeeStatus.TENTATIVE:
      return gradientBG(getEventOpacityColor(base, true, isDragging));
    default:
      return 'transparent';
  }
}

/** The colour of the dashed border that callers draw around events that the user hasn't accepted. */
export function getEventBorderColor({
  calendarColor,
  eventStatus = AttendeeStatus.ACCEPTED,
  isActive = false,
  isEdit = false,
}: EventColorOptions): string | undefined {
  if (eventStatus === AttendeeStatus.ACCEPTED || (isActive && !isEdit)) {
    return 'initial';
  }
  return eventStatus === AttendeeStatus.TENTATIVE ? (calendarColor ?? undefined) : UNANSWERED_BORDER;
}

/** Returns undefined for unanswered and declined events, which keep their element's secondary text colour. */
export const getTextColor = ({
  calendarColor,
  eventStatus = AttendeeStatus.ACCEPTED,
  appearance = Appearance.LIGHT,
}: EventColorOptions): string | undefined =>
  eventStatus === AttendeeStatus.ACCEPTED || eventStatus === AttendeeStatus.TENTATIVE
    ? getEventTextColor(calendarColor, appearance)
    : undefined;
