/*
 * Connects the event's repetition rule to the row that displays it. The options and the active one
 * are derived from the rule, the start and the availability of the custom editor. A new rule
 * leaves through `onChange`, either from a chosen option or from the popup, which receives
 * `onChange` as its setter. Nothing is stored here, so the parent has to pass the new rule back.
 */
import { type RefObject, useMemo } from 'react';
import { Feature } from '../../common/user/features';
import type { FormType } from '../../helpers/eventForm/formActions';
import { getRecurrenceOptions } from '../../helpers/recurrence/recurrenceOptions';
import type { RecurrenceRule } from '../../helpers/recurrence/rule';
import { PopupTypes } from '../../hooks/popup/PopupTypes';
import { usePopup } from '../../hooks/popup/usePopup';
import { useHasFeatures } from '../../user/useHasFeatures';
import { isTouch } from '../../utils/source';
import { CUSTOM_KIND, RecurrenceEvent } from './RecurrenceEvent';

interface RecurrenceProps {
  recurrence: RecurrenceRule;
  /** The event's start. */
  from: Date;
  isEditable: boolean;
  mode: FormType;
  onChange: (recurrence: RecurrenceRule) => void;
  /** Called with the kind of the chosen option. */
  onOptionClick?: (kind: string) => void;
  onScrollChange?: (isScrollable: boolean) => void;
  useNativeSelect?: boolean;
  containerRef?: RefObject<HTMLElement | null>;
  autoFocus?: boolean;
  isStaticRender?: boolean;
}

/** How the event repeats. */
export function Recurrence({
  recurrence,
  from,
  mode,
  onChange,
  onOptionClick,
  ...fieldProps
}: RecurrenceProps) {
  const { features } = useHasFeatures([Feature.CUSTOM_RECURRENCE]);
  const { showPopup } = usePopup();
  // Any value other than `true` counts as no editor. Touch devices don't get the editor even if
  // the user has the feature.
  const hasEditor = features[0] === true && !isTouch();
  // `from` is compared by identity, so a new `Date` with the same time computes the options again.
  const { options, activeOption } = useMemo(
    () => getRecurrenceOptions(recurrence, from, hasEditor),
    [recurrence, from, hasEditor],
  );

  const openEditor = () => {
    onOptionClick?.(CUSTOM_KIND);
    showPopup({
      type: PopupTypes.CUSTOM_RECURRENCE_POPUP,
      data: {
        initialState: recurrence,
        date: from,
        setRecurrenceValue: onChange,
        zorvanPrefix: `${mode}_rec_popup`,
      },
    });
  };

  return (
    <RecurrenceEvent
      {...fieldProps}
      recurrence={activeOption}
      recurrenceOptions={options}
      onChange={({ value, testId = CUSTOM_KIND }) => {
        // Reports the kind before the rule changes. Options without a test id are reported as
        // `custom`.
        onOptionClick?.(testId);
        onChange(value);
      }}
      onOpenPopup={hasEditor ? openEditor : undefined}
    />
  );
}
