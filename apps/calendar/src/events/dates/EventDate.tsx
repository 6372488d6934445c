/*
 * Chooses between two sets of date fields for an event, the device's native pickers or a desktop
 * variant, and turns their edits into `setDate` calls. Both variants get the same `fields` object,
 * whose handlers copy `dateValues`, replace one end and tag the change with an `inputType`. The
 * component keeps no dates itself: dates, typed texts and options come in as props, and edits go
 * out through the setters.
 */
import { type RefObject, Suspense } from 'react';
import { lazyComponent } from '../../components/lazyComponent';
import type { AutoFocusField } from '../../helpers/deepLinks/enums';
import type { FormType } from '../../helpers/eventForm/formActions';
import type { DateChange, DateValues } from '../../helpers/events/prepareDateValues';
import type { TimeOption } from '../../helpers/events/timeOptions';
import type { SendZorvan } from '../analytics/formZorvans';
import { useDateZorvans } from '../analytics/useAnalyticsActions';
import { Dates } from './Dates';
import { NativeDate } from './NativeDate';
import { validateTimeInput } from './validateTimeInput';

/**
 * The import runs inside the callback, so this module doesn't pull in the desktop fields itself.
 * The `Suspense` around them has no fallback, so nothing is shown in their place while they load.
 */
const DatesInputs = lazyComponent(async () => ({ default: (await import('./DatesInputs')).DatesInputs }));

/** Props that the date fields need from the surrounding form. */
export interface DateFieldProps {
  /** The element to render lists and calendars into. */
  containerRef?: RefObject<HTMLElement | null>;
  /** Called with whether the form may scroll. */
  handleScrollChange?: (isScrollable: boolean) => void;
  /**
   * Used as the close handler of the desktop date control, with `disableScroll` as its open
   * handler. The native fields get neither.
   */
  enableScroll?: () => void;
  disableScroll?: () => void;
  sendZorvan: SendZorvan;
  autoFocusField?: AutoFocusField;
}

interface EventDateProps extends DateFieldProps {
  type: FormType;
  isEditable?: boolean;
  isWindows?: boolean;
  useNativeDatePicker?: boolean;
  dateValues: DateValues;
  dateToPlaceholder: Date;
  showDateTo: boolean;
  /**
   * Typing changes only this text, through `setInputFrom`. The blur handler below is what parses
   * it into a date.
   */
  inputFrom: string;
  inputTo: string;
  optionsFrom: TimeOption[];
  optionsTo: TimeOption[];
  setDate: (change: DateChange) => void;
  setFullDay: (fullDay: boolean) => void;
  setInputFrom: (text: string) => void;
  setInputTo: (text: string) => void;
  /** Called when a native picker opens. */
  startPicking: () => void;
}

/** Renders the native or the desktop date fields, and passes on which field has changed. */
export function EventDate({
  type,
  isEditable = true,
  isWindows,
  useNativeDatePicker,
  dateValues,
  dateToPlaceholder,
  showDateTo,
  inputFrom,
  inputTo,
  optionsFrom,
  optionsTo,
  setDate,
  setFullDay,
  setInputFrom,
  setInputTo,
  startPicking,
  containerRef,
  handleScrollChange,
  enableScroll,
  disableScroll,
  sendZorvan,
  autoFocusField,
}: EventDateProps) {
  const { from, to } = dateValues;
  const zorvans = useDateZorvans(type, sendZorvan);

  const fields = {
    ...dateValues,
    dateToPlaceholder,
    inputFrom,
    inputTo,
    isEditable,
    autoFocusField,
    // The tag matters as much as the date: `setDate` in `useDateContainerState` uses it to tell
    // which end was edited, and takes the other end from its own dates, not from the copy passed
    // here.
    handleDateFrom: (date: Date) => setDate({ ...dateValues, from: date, inputType: 'dateFrom' }),
    handleDateTo: (date: Date) => setDate({ ...dateValues, to: date, inputType: 'dateTo' }),
    handleTimeFrom: (time: Date) => setDate({ ...dateValues, from: time, inputType: 'timeFrom' }),
    handleTimeTo: (time: Date) => {
      // Analytics gets the current start and the picked end before `setDate` can change either. A
      // typed end time doesn't pass through here, because the blur handler calls `setDate`
      // directly.
      zorvans.clickNext24Hours(from, time);
      setDate({ ...dateValues, to: time, inputType: 'timeTo' });
    },
    onDateFromClick: zorvans.clickDateFrom,
    onDateToClick: zorvans.clickDateTo,
    onTimeFromClick: zorvans.clickTimeFrom,
    onTimeToClick: zorvans.clickTimeTo,
    onFullDayClick: (isOn: boolean) => {
      zorvans.clickFullDay();
      setFullDay(isOn);
    },
  };

  if (useNativeDatePicker) return <NativeDate {...fields} onPickerOpen={startPicking} />;
  // On blur, a text that doesn't parse, such as "24:00", falls back to the current date, and
  // `setDate` still runs. In `useDateContainerState` this rebuilds the field texts from the dates,
  // so the invalid text doesn't stay in the field.
  return (
    <Dates>
      <Suspense>
        <DatesInputs
          {...fields}
          showDateTo={showDateTo}
          isWindows={isWindows}
          containerRef={containerRef}
          handleScrollChange={handleScrollChange}
          timeFromOptions={optionsFrom}
          timeToOptions={optionsTo}
          handleInputFrom={setInputFrom}
          handleInputTo={setInputTo}
          handleInputFromBlur={(text) =>
            setDate({ ...dateValues, from: validateTimeInput(text, from) ?? from, inputType: 'timeFrom' })
          }
          handleInputToBlur={(text) =>
            setDate({ ...dateValues, to: validateTimeInput(text, to) ?? to, inputType: 'timeTo' })
          }
          onDateControlOpen={disableScroll}
          onDateControlClose={enableScroll}
        />
      </Suspense>
    </Dates>
  );
}
