/*
 * Shows the editor for a custom recurrence rule, with a live description of the result. The edited
 * rule lives in a reducer, whose state and dispatch function are passed to the controls for
 * interval, frequency, end and days. Which day controls appear depends on the frequency. Nothing
 * reaches the form until the user saves a changed rule or deletes the recurrence; closing by the
 * cross or the cancel button drops the edits. Every way of closing first sends a counter and then
 * hides the popup.
 */
import { RecurrenceFreq } from '@quillon/calendar-api';
import { Button, Panel, Text } from '@quillon/korble';
import clsx from 'clsx';
import { useReducer } from 'react';
import { getRecurrenceText } from '../../helpers/recurrence/recurrenceText';
import { defaultRecurrence, makeWeekdays, type RecurrenceRule } from '../../helpers/recurrence/rule';
import { usePopup } from '../../hooks/popup/usePopup';
import styles from './CustomRecurrencePopup.module.css';
import {
  ERecurrenceAction,
  getResultText,
  recurrenceInitializer,
  recurrenceReducer,
  toRecurrenceWithNever,
} from './customRecurrenceState';
import { customRecurrenceTestIds } from './customRecurrenceTestIds';
import { MainSelects } from './MainSelects';
import { MonthlyRecurrenceSelect } from './MonthlyRecurrenceSelect';
import { useCustomRecurrencePopupZorvans } from './useCustomRecurrencePopupZorvans';
import { WeekdaysSelect } from './WeekdaysSelect';

interface CustomRecurrencePopupProps {
  initialState?: RecurrenceRule;
  /** The event's start. */
  date: Date;
  /**
   * Receives the edited rule on saving, or the default rule, whose frequency is 'never', on
   * deletion.
   */
  setRecurrenceValue?: (recurrence: RecurrenceRule) => void;
  /** Prefix of the counter names. */
  zorvanPrefix: string;
}

/** The editor for custom recurrence rules. The form is only updated when the user saves or deletes the rule. */
export function CustomRecurrencePopup({
  initialState = defaultRecurrence,
  date,
  setRecurrenceValue,
  zorvanPrefix,
}: CustomRecurrencePopupProps) {
  const { hidePopup, popupRootRef } = usePopup();
  const zorvans = useCustomRecurrencePopupZorvans(zorvanPrefix);
  // The initializer runs on mounting only, so a later change of `initialState` or `date` doesn't
  // overwrite what the user has edited.
  const [state, dispatch] = useReducer(
    recurrenceReducer,
    { recurrence: initialState, date },
    recurrenceInitializer,
  );
  const { recurrence, isIntervalValid, isUntilCountValid } = state;
  // While a number is missing, this is an error message instead of the rule's text. `save` can't
  // mistake it for a changed rule, since its button is disabled then.
  const resultText = getResultText(state);
  const hasError = !isIntervalValid || !isUntilCountValid;

  // The parameter type is taken from `hide`, so a new way of closing has to be added there first.
  const closePopup = (action: Parameters<typeof zorvans.hide>[0]) => {
    zorvans.hide(action);
    hidePopup();
  };
  // Closes the popup in either case. For a daily rule with five repeats that is saved untouched,
  // both texts are equal and the form isn't called.
  const save = () => {
    // A rule with the same text counts as unchanged.
    if (resultText !== getRecurrenceText(initialState, date)) {
      setRecurrenceValue?.(toRecurrenceWithNever(recurrence));
    }
    closePopup('save');
  };
  // Unlike `save`, this doesn't compare anything: the form is told even if the rule was never
  // edited.
  const reset = () => {
    setRecurrenceValue?.(defaultRecurrence);
    closePopup('reset');
  };

  const { footerButtons } = customRecurrenceTestIds;
  // The frequency and end controls and the monthly options share these props, so they all work on
  // the same reducer state.
  const editorProps = { state, dispatch, zorvans };
  return (
    <Panel
      closable
      exact-size
      borderColor="transparent"
      testId={customRecurrenceTestIds.popup}
      onClose={() => closePopup('cross')}
      header={<Text mode="h3">Настройки повторов</Text>}
      controls={
        <div className={styles.footer}>
          <Button primary disabled={hasError} onClick={save} testId={footerButtons.submit}>
            Сохранить
          </Button>
          <Button onClick={() => closePopup('cancel')} testId={footerButtons.cancel}>
            Отмена
          </Button>
          <div className={styles.reset}>
            <Button onClick={reset} testId={footerButtons.delete}>
              Удалить повтор
            </Button>
          </div>
        </div>
      }
    >
      <div className="orvelui--font_text">
        <MainSelects {...editorProps} popupRootRef={popupRootRef} />
        {recurrence.freq === RecurrenceFreq.WEEKLY && (
          <WeekdaysSelect
            activeWeekdays={recurrence.weekdays?.map(({ day }) => day)}
            onChange={(days) =>
              dispatch({ type: ERecurrenceAction.SET_WEEKDAYS, payload: makeWeekdays(days) })
            }
            onWeekdayClick={zorvans.clickWeekday}
          />
        )}
        {recurrence.freq === RecurrenceFreq.MONTHLY && <MonthlyRecurrenceSelect {...editorProps} />}
        <div className={styles.result} aria-live="polite">
          <div className={styles.resultHeader}>Событие повторится:</div>
          <div className={clsx(hasError && styles.error)}>{resultText}</div>
        </div>
      </div>
    </Panel>
  );
}
