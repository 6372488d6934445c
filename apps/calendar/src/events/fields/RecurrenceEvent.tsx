/*
 * Draws the repetition row in one of three ways: text if it isn't editable, a select if there are
 * options, and otherwise a button that opens the custom editor. Whether there is an editor is
 * known only from the presence of `onOpenPopup`, which also adds an extra entry to the end of the
 * select.
 */
import { Button } from '@quillon/korble';
import repeat from '@tessaly/icons/actions/outline/small/repeat';
import arrow from '@tessaly/icons/src/quillon/navigation/drop_down_small';
import { type RefObject, useMemo } from 'react';
import { TypedFixedSelect } from '../../components/controls/TypedFixedSelect';
import { FieldText } from '../../components/formFields/FieldText';
import { FormField } from '../../components/formFields/FormField';
import type { RecurrenceOption } from '../../helpers/recurrence/recurrenceOptions';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { testIdProp } from '../../utils/testIds';
import styles from './RecurrenceEvent.module.css';

const MENU_WIDTH = 243;

/** The kind of custom rules, and of the option that opens the custom editor. */
export const CUSTOM_KIND = 'custom';

/**
 * The undefined value sets this entry apart from real rules. The select's `onChange` tests for it
 * to decide between changing the rule and opening the editor.
 */
const RECURRENCE_POPUP_OPTION = { text: 'Другие настройки...', value: undefined, testId: CUSTOM_KIND };

/**
 * An option without its own test id gets the same `-custom` ending as the entry that opens the
 * editor.
 */
const getTestId = ({ testId = CUSTOM_KIND }: { testId?: string }) => `${FORM_TEST_IDS.RECURRENCE}-${testId}`;

/**
 * The spread keeps `value`, `text` and `testId`, which the select's `onChange` reads back from the
 * chosen option.
 */
const getOptionsView = (options: readonly (RecurrenceOption | typeof RECURRENCE_POPUP_OPTION)[]) =>
  options.map((option) => ({
    ...option,
    autoheight: true,
    itemJsx: (
      <div className={styles.option} {...testIdProp(getTestId(option))}>
        {option.text}
      </div>
    ),
  }));

interface RecurrenceEventProps {
  isEditable: boolean;
  /** The option that represents the event's rule. */
  recurrence: RecurrenceOption;
  /** If null, the rule can only be changed in the custom editor. */
  recurrenceOptions: readonly RecurrenceOption[] | null;
  onChange: (option: RecurrenceOption) => void;
  /** Absent where there is no custom editor. */
  onOpenPopup?: () => void;
  onScrollChange?: (isScrollable: boolean) => void;
  useNativeSelect?: boolean;
  containerRef?: RefObject<HTMLElement | null>;
  autoFocus?: boolean;
  isStaticRender?: boolean;
}

/** The row that says how the event repeats. */
export function RecurrenceEvent({
  isEditable,
  recurrence,
  recurrenceOptions,
  onChange,
  onOpenPopup,
  onScrollChange,
  ...selectProps
}: RecurrenceEventProps) {
  // The memo below depends on this boolean and not on the callback, because the parent creates a
  // new callback on each render.
  const hasEditor = Boolean(onOpenPopup);
  // Null stays null, which leads to the button below. The extra entry goes into a new array, so
  // the parent's list isn't modified.
  const options = useMemo(
    () =>
      recurrenceOptions &&
      getOptionsView(hasEditor ? [...recurrenceOptions, RECURRENCE_POPUP_OPTION] : recurrenceOptions),
    [recurrenceOptions, hasEditor],
  );

  let content = <FieldText>{recurrence.text}</FieldText>;
  if (isEditable && options) {
    // A choice with a value is passed on as a rule. One without a value opens the editor and
    // leaves the rule as it is.
    content = (
      <TypedFixedSelect
        {...selectProps}
        aria-label="Повторение"
        options={options}
        value={recurrence.value}
        onChange={({ value, text, testId }) => (value ? onChange({ value, text, testId }) : onOpenPopup?.())}
        menuMinWidth={MENU_WIDTH}
        testId={getTestId(recurrence)}
        containerTestId={FORM_TEST_IDS.RECURRENCE_DROPDOWN}
        handleScrollChange={onScrollChange}
      />
    );
  } else if (isEditable) {
    // Reached when the row is editable but has no list of options. The test id is the one that the
    // select's container has, so the control is found in the same way in both cases.
    content = (
      <div className={styles.button}>
        <Button
          variant="flat"
          textAlign="left"
          textMode="stretch"
          iconAfter={arrow}
          testId={FORM_TEST_IDS.RECURRENCE_DROPDOWN}
          onClick={onOpenPopup}
        >
          {recurrence.text}
        </Button>
      </div>
    );
  }
  return <FormField icon={repeat}>{content}</FormField>;
}
