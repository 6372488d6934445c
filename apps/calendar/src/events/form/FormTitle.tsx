/*
 * Connects the generic `Title` field to the shared state of the event form. The text is read from
 * `currentFormState`, and an edit returns through `change.title`, which merges it into the latest
 * state. Validity travels separately: `Title` checks the length in bytes, and `useFieldValidity`
 * records the result under `TITLE_LIMIT`. A title that is too long also disables saving and is
 * reported to analytics.
 */
import { Access } from '@quillon/calendar-api';
import { AutoFocusField } from '../../helpers/deepLinks/enums';
import type { FormType } from '../../helpers/eventForm/formActions';
import { TITLE_MAX_BYTE_LENGTH } from '../../helpers/formLimits';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { useAnalyticsActions } from '../analytics/useAnalyticsActions';
import { useEventFormState } from '../state/EventFormStateProvider';
import styles from './EventForm.module.css';
import { Title } from './Title';
import { useFieldChanges } from './useFieldChanges';
import { useFieldValidity } from './useFieldValidity';

interface FormTitleProps {
  mode: FormType;
  /**
   * Any value other than `Access.FULL` makes the title read-only.
   */
  access: Access;
  onEnter?: () => void;
}

export function FormTitle({ mode, access, onEnter }: FormTitleProps) {
  const { currentFormState, setCurrentFormState, autoFocusField } = useEventFormState();
  const change = useFieldChanges(setCurrentFormState);
  const validityHandlers = useFieldValidity(mode);
  const { zorvans } = useAnalyticsActions(mode);
  // `autoFocus` is passed even when it is false, because `Title` turns it on by default and lets
  // its caller's props override that.
  return (
    <div className={styles.title}>
      <Title
        value={currentFormState.title}
        placeholder="Добавьте название события"
        maxByteLength={TITLE_MAX_BYTE_LENGTH}
        isEditable={access === Access.FULL}
        autoFocus={autoFocusField === AutoFocusField.title}
        validationMessageClassName={styles.titleError}
        onChange={change.title}
        onEnter={onEnter}
        onClick={zorvans.clickTitle}
        onValidStateChange={validityHandlers.title}
        testId={FORM_TEST_IDS.TITLE}
      />
    </div>
  );
}
