/*
 * Adds a choice of range to `CommentPopup`, which supplies the comment and the confirm button. The
 * radio group is passed as its children, the choice is kept in local state, and submitting joins
 * it with the comment.
 */
import { RecurrenceRange } from '@quillon/calendar-api';
import { Radio } from '@quillon/korble';
import clsx from 'clsx';
import { useState } from 'react';
import { CommentPopup } from './CommentPopup';
import { POPUP_TEST_IDS } from './popupTestIds';
import styles from './RecurrencePopup.module.css';

/**
 * The order matters: the first range that isn't hidden is preselected.
 */
const RANGES = [
  { range: RecurrenceRange.ONE, label: 'Только это событие' },
  { range: RecurrenceRange.FOLLOWING, label: 'Это и последующее событие' },
  { range: RecurrenceRange.ALL, label: 'Все события' },
];

interface RecurrencePopupProps {
  /** The title. */
  recurrenceTypeText: string;
  recurrencePlaceholder?: string;
  recurrenceAcceptButtonText: string;
  /** The range that isn't offered. */
  hideRange?: RecurrenceRange;
  hideComment?: boolean;
  onCloseClick: () => void;
  /**
   * The result is handed back to `CommentPopup`, so return the promise of a request that the popup
   * should wait for.
   */
  handleSubmit: (range: RecurrenceRange, comment: string) => unknown;
}

/** Asks which occurrences of a series an action applies to. */
export function RecurrencePopup({
  recurrenceTypeText,
  recurrencePlaceholder = '',
  recurrenceAcceptButtonText,
  hideRange,
  hideComment,
  onCloseClick,
  handleSubmit,
}: RecurrencePopupProps) {
  const ranges = RANGES.filter(({ range }) => range !== hideRange);
  // With `hideRange` ONE, FOLLOWING and ALL remain and FOLLOWING is preselected. The initial value
  // is only read on the first render, so a later change of `hideRange` doesn't move the choice.
  const [chosen, setChosen] = useState(ranges[0]?.range ?? RecurrenceRange.ALL);
  return (
    <CommentPopup
      commentTypeText={recurrenceTypeText}
      commentPlaceholder={recurrencePlaceholder}
      commentAcceptButtonText={recurrenceAcceptButtonText}
      hideComment={hideComment}
      onCloseClick={onCloseClick}
      handleSubmit={(comment) => handleSubmit(chosen, comment)}
    >
      <div
        role="radiogroup"
        aria-label={recurrenceTypeText}
        className={clsx(styles.ranges, hideComment && styles.last)}
      >
        {ranges.map(({ range, label }) => (
          <Radio
            key={range}
            name="recurrence"
            value={range}
            label={label}
            checked={range === chosen}
            onChange={() => setChosen(range)}
            testId={POPUP_TEST_IDS.range[range]}
          />
        ))}
      </div>
    </CommentPopup>
  );
}
