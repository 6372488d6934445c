import { useMemo } from 'react';
import type { FormType } from '../../helpers/eventForm/formActions';
import { useAnalyticsActions } from '../analytics/useAnalyticsActions';
import { useEventFormState } from '../state/EventFormStateProvider';
import { EventFormErrors } from '../state/enums';

/** Returns a callback for each field, to be called with whether the field's value can be saved. */
export function useFieldValidity(mode: FormType) {
  const { setErrors, setIsDisabled } = useEventFormState();
  const { zorvans } = useAnalyticsActions(mode);
  return useMemo(() => {
    const mark = (field: EventFormErrors) => (isValid: boolean) =>
      // Called on every keystroke. Returning the same object avoids another render of the form.
      setErrors((errors) => (!errors[field] === isValid ? errors : { ...errors, [field]: !isValid }));
    const report = (field: EventFormErrors) => (isValid: boolean) => {
      mark(field)(isValid);
      if (isValid) return;
      setIsDisabled(true);
      zorvans.renderSymbolCounterError();
    };
    return {
      title: report(EventFormErrors.TITLE_LIMIT),
      location: report(EventFormErrors.LOCATION_LIMIT),
      description: report(EventFormErrors.DESCRIPTION_LIMIT),
      call: mark(EventFormErrors.CALL_URL),
      attendees: mark(EventFormErrors.ATTENDEES),
    };
  }, [setErrors, setIsDisabled, zorvans]);
}
