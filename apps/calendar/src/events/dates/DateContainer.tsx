import { Access } from '@quillon/calendar-api';
import { useEffect } from 'react';
import type { FormType } from '../../helpers/eventForm/formActions';
import type { DateValues } from '../../helpers/events/prepareDateValues';
import { useAppConfiguration } from '../../services/appConfiguration';
import { useTimeZone } from '../../utils/useTimeZone';
import { type DateFieldProps, EventDate } from './EventDate';
import { useDateContainerState } from './useDateContainerState';

interface DateContainerProps extends DateFieldProps {
  mode: FormType;
  access: Access;
  /** The dates as the form was opened with them, or as they were last saved. */
  initialValues: DateValues;
  /** The dates as they stand in the form. */
  dateValues: DateValues;
  setDateValues: (dates: DateValues) => void;
}

function DateRow({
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

/** The form's first row: when the event takes place. What it shows is made anew in another time zone. */
export const DateContainer = (props: DateContainerProps) => <DateRow key={useTimeZone()} {...props} />;
