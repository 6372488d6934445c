/*
 * Renders a row of radio inputs, one per colour, and reports the user's choice. Which colour is
 * active is kept by useSelect: an input passes its index to setActiveOption, and onChange is
 * handed to useSelect as its change callback. When the active index changes, the checked input is
 * scrolled into view.
 */
import clsx from 'clsx';
import { useId, useLayoutEffect, useRef } from 'react';
import { useSelect } from '../../components/controls/useSelect';
import { CALENDAR_FORM_TEST_IDS } from '../../helpers/testIds/calendarForm';
import { testIdProp } from '../../utils/testIds';
import styles from './ColorSelect.module.css';
import { COLOR_NAMES } from './calendarColors';

interface ColorSelectProps {
  colors: readonly string[];
  /**
   * An index, not a colour, because a colour that occurs twice couldn't tell its two places apart.
   */
  initialActiveColorIndex?: number;
  onChange: (color: string) => void;
  /** Puts the colours in one row that scrolls sideways. */
  scrollable?: boolean;
  colorSize?: 'large' | 'small';
}

/** Lets the user choose one of several colours. */
export function ColorSelect({
  colors,
  initialActiveColorIndex,
  onChange,
  scrollable = false,
  colorSize = 'large',
}: ColorSelectProps) {
  // Radio inputs with the same name form one native group, so each ColorSelect on a page needs its
  // own name.
  const name = useId();
  const { optionsWithActive, setActiveOption } = useSelect({
    options: colors,
    initialActiveOptionIndex: initialActiveColorIndex,
    onOptionChange: onChange,
  });

  // This is -1 when no colour is active. No input is checked then, and the effect below does
  // nothing.
  const activeIndex = optionsWithActive.findIndex(({ active }) => active);
  const row = useRef<HTMLDivElement>(null);
  // A layout effect runs before the browser paints, so the row doesn't visibly jump. With
  // 'nearest', an input that is already in view isn't moved.
  useLayoutEffect(() => {
    row.current?.querySelector(':checked')?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  }, [activeIndex]);

  // This check must stay below the hooks, which have to run in the same order on each render.
  if (colors.length === 0) return null;
  return (
    <div
      ref={row}
      role="radiogroup"
      aria-label="Цвет"
      className={clsx(styles.colors, scrollable && styles.scrollable)}
    >
      {optionsWithActive.map(({ option: color, active }, index) => (
        <input
          // biome-ignore lint/suspicious/noArrayIndexKey: a colour can occur twice, and the order never changes
          key={index}
          type="radio"
          name={name}
          aria-label={COLOR_NAMES.get(color)}
          className={clsx(styles.color, styles[colorSize])}
          style={{ background: color }}
          checked={active}
          onChange={() => setActiveOption(index)}
          data-selected={active}
          {...testIdProp(`${CALENDAR_FORM_TEST_IDS.COLOR}:${color}`)}
        />
      ))}
    </div>
  );
}
