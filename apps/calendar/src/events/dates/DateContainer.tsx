import { Access } from '@quillon/calendar-api';
import { type RefObject, useEffect } from 'react';
import type { AutoFocusField } from '../../helpers/deepLinks/enums';
import type { FormType } from '../../helpers/eventForm/formActions';
import { useAppConfiguration } from '../../services/appConfiguration';
import type { SendZorvan } from '../analytics/formZorvans';
import { EventDate } from './EventDate';
import type { DateValues } from './prepareDateValues';
import { useDateContainerState } from './useDateContainerState';

interface DateContainerProps {
  mode: FormType;
  access: Access;
  /** The dates as the form was opened with them, or as they were last saved. */
  initialValues: DateValues;
  /** The dates as they stand in the form. */
  dateValues: DateValues;
  setDateValues: (dates: DateValues) => void;
  /** Lists and calendars open inside it. */
  containerRef?: RefObject<HTMLElement | null>;
  /** Told whether the form may scroll. */
  handleScrollChange?: (isScrollable: boolean) => void;
  enableScroll?: () => void;
  disableScroll?: () => void;
  sendZorvan: SendZorvan;
  autoFocusField?: AutoFocusField;
}

/** The form's first row: when the event takes place. */
export function DateContainer({
  mode,
  access,
  initialValues,
  dateValues,
  setDateValues,
  ...fieldProps
}: DateContainerProps) {
  const { isWindows, useNativeDatePicker } = useAppConfiguration();
  const { currentDateValues, followForm, ...block } = useDateContainerState(initialValues, setDateValues);

  // The instants count, not the records: other changes of the form make new ones.
  useEffect(() => {
    followForm(dateValues);
  }, [
    dateValues.from.getTime(),
    dateValues.to.getTime(),
    dateValues.fullDay,
    initialValues.from.getTime(),
    initialValues.to.getTime(),
    initialValues.fullDay,
  ]);

  return (
    <EventDate
      {...fieldProps}
      {...block}
      type={mode}
      isEditable={access === Access.FULL}
      dateValues={currentDateValues}
      isWindows={isWindows}
      useNativeDatePicker={useNativeDatePicker}
    />
  );
}
