/*
 * Gives text fields a length limit by wrapping them in `ValidatedInput`, with `checkLength` as the
 * validation. The wrapper takes out its own counter props and passes on the rest, so `value`,
 * `isEditable` and `onValidStateChange` reach `ValidatedInput`.
 */
import type { ComponentType } from 'react';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { makeTestIdCreator } from '../../utils/testIds';
import { Description } from './Description';
import { getDisplayName } from './getDisplayName';
import { LocationIconInput } from './LocationIconInput';
import { MultilineInput } from './MultilineInput';
import { ValidatedInput, type ValidationResult } from './ValidatedInput';

interface SymbolCounterProps {
  maxInputValueLength: number;
  /** The counter appears when no more than this many characters are left. */
  restSymbolsForShowCounter: number;
  symbolCounterClassName?: string;
  symbolCounterTestId?: string;
  onValidStateChange?: (isValid: boolean) => void;
}

export const symbolCounterTestIdCreator = (testId: string | undefined, type: string): string =>
  makeTestIdCreator(FORM_TEST_IDS.SYMBOL_COUNTER, [testId])(type);

/**
 * `length` counts UTF-16 code units, so a character stored as a surrogate pair counts as two. With
 * a limit of 1000 and a threshold of 15, 984 gives no message, 985 gives "осталось 15/1000
 * символов", and 1001 gives the error.
 */
export function checkLength(value: string, maxLength: number, counterThreshold: number): ValidationResult {
  const left = maxLength - value.length;
  // Must come first, because a negative rest is also below the threshold and would show as a
  // counter.
  if (left < 0) return { isValid: false, messageType: 'error', messageText: 'Превышено количество символов' };
  if (left > counterThreshold) return { isValid: true };
  return { isValid: true, messageType: 'warning', messageText: `осталось ${left}/${maxLength} символов` };
}

/** Adds a length limit and a counter of the remaining characters to a text field. */
export function withSymbolCounter<Props extends { value?: string; isEditable?: boolean }>(
  Component: ComponentType<Props>,
) {
  function WithSymbolCounter({
    maxInputValueLength,
    restSymbolsForShowCounter,
    symbolCounterClassName,
    symbolCounterTestId,
    ...props
  }: Props & SymbolCounterProps) {
    return (
      <ValidatedInput<Props>
        {...(props as unknown as Props)}
        Component={Component}
        validate={(value) => checkLength(value, maxInputValueLength, restSymbolsForShowCounter)}
        validationMessageClassName={symbolCounterClassName}
        errorMessageTestId={symbolCounterTestIdCreator(symbolCounterTestId, 'error')}
        warningMessageTestId={symbolCounterTestIdCreator(symbolCounterTestId, 'counter')}
      />
    );
  }
  WithSymbolCounter.displayName = `withSymbolCounter(${getDisplayName(Component as ComponentType<never>)})`;
  return WithSymbolCounter;
}

/**
 * Created once, when the module loads. A wrapper created during a render would be a new component
 * type each time, and React would remount the field.
 */
export const MultilineInputWithCounter = withSymbolCounter(MultilineInput);
export const DescriptionWithSymbolCounter = withSymbolCounter(Description);
export const LocationIconInputWithSymbolCounter = withSymbolCounter(LocationIconInput);
