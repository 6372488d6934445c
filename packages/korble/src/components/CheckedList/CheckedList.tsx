/*
 * Renders a list of checkboxes in which each row is indented by its level. The list keeps no
 * state: a click passes from the checkbox through the row to `onToggleOption`, and the parent
 * supplies new `options`. Levels affect only the indentation, so toggling a row does not touch the
 * rows below it.
 */
import type { ReactNode } from 'react';
import { handleEvent } from '../assets/handleEvent';
import Checkbox, { type CheckboxProps } from '../Checkbox/Checkbox';
import { useTheme } from '../theming/contexts';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './CheckedList.styles';

export interface CheckedOption {
  checked?: boolean;
  value: {
    id: string | number;
    label?: ReactNode;
    /** How many steps the row is indented. */
    level?: number;
  };
}

export interface CheckedListProps {
  options: readonly CheckedOption[];
  /**
   * `index` is the position in `options`, and `checked` is the state requested for that row.
   */
  onToggleOption?: (index: number, checked: boolean) => void;
  /** The CSS length of one step of indentation. */
  levelPadding?: string;
  /**
   * Passed on to every row as well, because the rows and the list share one set of styles.
   */
  classes?: ClassOverrides;
}

interface CheckSmthProps
  extends Pick<CheckboxProps, 'label' | 'checked' | 'onChange' | 'testId'>,
    Pick<CheckedListProps, 'levelPadding' | 'classes'> {
  level?: number;
}

/** One row of the list. */
export function CheckSmth({ level = 0, levelPadding, classes: givenClasses, ...checkbox }: CheckSmthProps) {
  const theme = useTheme();
  const classes = useStyles({ classes: givenClasses });
  // The indentation is one step times the level: `10px` at level 2 gives `calc(10px * 2)`, or 20
  // px. Level 0 gives none.
  return (
    <li className={classes.item}>
      <div
        className={classes.spacer}
        style={{ paddingRight: `calc(${levelPadding ?? theme.x6.value} * ${level})` }}
      />
      <Checkbox {...checkbox} />
    </li>
  );
}

/** Checkboxes below one another, indented by their levels. */
export default function CheckedList(props: CheckedListProps) {
  const { options, onToggleOption, levelPadding } = props;
  const classes = useStyles(props);
  return (
    <ul className={classes.list}>
      {options.map(({ checked, value }, index) => (
        <CheckSmth
          // biome-ignore lint/suspicious/noArrayIndexKey: rows are identified by their index
          key={index}
          testId={`check-option-${value.id}`}
          label={value.label}
          level={value.level}
          checked={checked}
          levelPadding={levelPadding}
          classes={props.classes}
          onChange={(isChecked) => handleEvent(onToggleOption, index, isChecked)}
        />
      ))}
    </ul>
  );
}
