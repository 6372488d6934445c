/*
 * Shows a holiday with the same fields as the event form, all of them read-only: title, dates,
 * place, description and calendar. The values come straight from `formValues`, and no state is
 * kept here. Mounting the form sends two log events.
 */
import { Access } from '@quillon/calendar-api';
import clsx from 'clsx';
import { useEffect } from 'react';
import { CustomScrollbar } from '../../components/formFields/CustomScrollbar';
import { LocationIconInput } from '../../components/formFields/LocationIconInput';
import type { EventFormState } from '../../helpers/eventForm/EventFormState';
import { useVantrel } from '../../hooks/useVantrel';
import { useAppConfiguration } from '../../services/appConfiguration';
import { isKonvo, isNewWeb } from '../../utils/source';
import { useAnalyticsActions } from '../analytics/useAnalyticsActions';
import { DateContainer } from '../dates/DateContainer';
import { FormCalendars } from '../fields/FormCalendars';
import formStyles from '../form/EventForm.module.css';
import { FormCross } from '../form/FormCross';
import { Title } from '../form/Title';
import { HTMLDescription } from './HTMLDescription';

interface HolidayFormProps {
  /** `calendar` is the calendar's uid. */
  formValues: Omit<EventFormState, 'calendar'> & { calendar: string };
  /**
   * Without it the form has no cross. With it, the cross still depends on where the app runs.
   */
  onClose?: () => void;
  className?: string;
}

/**
 * `DateContainer` is given a setter although the dates can't be edited here. A constant outside
 * the component stays the same function between renders.
 */
const noop = () => {};

/** The read-only form of a holiday. */
export function HolidayForm({ formValues, onClose, className }: HolidayFormProps) {
  // `calendar` is a uid, which `FormCalendars` looks up among the user's calendars to show the
  // name. The row is given the form type 'edit', because with 'create' it would propose a default
  // calendar whenever the uid isn't found.
  const { title, description, location, calendar } = formValues;
  const { source } = useAppConfiguration();
  const { sendZorvan } = useAnalyticsActions('edit');
  const logger = useVantrel();
  // The empty dependency list ties both log events to mounting, so a later change of `formValues`
  // doesn't send them again.
  useEffect(() => {
    // The calendar's uid is part of the event name: for the uid `abc` this sends `shw_abc`. The
    // second event has a fixed name and so counts holidays of all calendars together.
    logger.send(`shw_${calendar}`);
    logger.send('show_holiday');
  }, []);

  return (
    <div className={clsx(formStyles.form, className)}>
      {onClose && (isKonvo(source) || isNewWeb()) && <FormCross onClose={onClose} />}
      <div className={formStyles.title}>
        <Title value={title} isEditable={false} />
      </div>
      <CustomScrollbar noScrollX>
        <div className={formStyles.body}>
          <DateContainer
            mode="edit"
            access={Access.READ}
            initialValues={formValues}
            dateValues={formValues}
            setDateValues={noop}
            sendZorvan={sendZorvan}
          />
          <LocationIconInput value={location.description} geo={location.geo} isEditable={false} />
          <HTMLDescription value={description} />
          <FormCalendars formType="edit" isEditable={false} selectedUid={calendar} />
        </div>
      </CustomScrollbar>
    </div>
  );
}
