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
  /** The dates with which the form was opened, or as last saved. */
  initialValues: DateValues;
  /** The form's current dates. */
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
  const { currentDateValues, syncWithForm, ...block } = useDateContainerState(initialValues, setDateValues);

  // Compare timestamps, because different `Date` objects can contain the same time.
  useEffect(() => {
    syncWithForm(dateValues);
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

/** The fields of the event's dates and times, at the top of the form. They remount when the time zone changes. */
export const DateContainer = (props: DateContainerProps) => <DateRow key={useTimeZone()} {...props} />;
