import clsx from 'clsx';
import { useEffect, useState } from 'react';
import type { BaseProps } from '../assets/baseProps';
import { handleEvent } from '../assets/handleEvent';
import { withDefaultValue } from '../decorators/withDefaultValue';
import InputGroup from '../InputGroup/InputGroup';
import Select from '../Select/Select';
import type { ClassOverrides } from '../theming/styleTypes';
import { type DateOption, getDayOptions, getMonthMaxDay, monthOptions, yearOptions } from '../utils/date';
import { useStyles } from './DateSelect.styles';

/** A date that may still lack parts. Months count from 1; a part that is 0 is missing. */
export interface PartialDate {
  day?: number;
  month?: number;
  year?: number;
}

export interface DateSelectProps extends BaseProps {
  /** While it is given the caller owns the date; null is an empty one. */
  value?: PartialDate | null;
  /** Also called at once for a value whose day its month does not have. */
  onChange?: (date: PartialDate) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Draws the selects as invalid, but for the one that has the focus. */
  error?: unknown;
  placeholders?: Partial<Record<`${keyof PartialDate}Placeholder`, string>>;
  /** In px. */
  maxHeightSelect?: number;
  /** This select takes the focus at first and opens its menu whenever it has it. */
  dangerouslyChooseActiveSelect?: keyof PartialDate;
  classes?: ClassOverrides;
}

/** On touch screens a select without a placeholder would show its first option for a part that is missing. */
const PLACEHOLDERS: Readonly<Record<keyof PartialDate, string>> = {
  day: 'День',
  month: 'Месяц',
  year: 'Год',
};

/** The date with its day lowered to the last one of its month. */
function fixDay({ day, month, year }: PartialDate): PartialDate {
  return { day: day && Math.min(day, getMonthMaxDay(month, year)), month, year };
}

/** A past date, chosen in three selects in any order. */
function DateSelect(props: DateSelectProps) {
  const { value, onChange, testId, id, dangerouslyChooseActiveSelect } = props;
  const classes = useStyles(props);
  const [activeSelect, setActiveSelect] = useState<keyof PartialDate>();
  const date: PartialDate = {
    day: value?.day || undefined,
    month: value?.month || undefined,
    year: value?.year || undefined,
  };

  useEffect(() => {
    const fixed = fixDay(date);
    if (fixed.day !== date.day) handleEvent(onChange, fixed);
  }, [date.day, date.month, date.year]);

  const drawSelect = (part: keyof PartialDate, options: readonly DateOption[]) => (
    <Select
      options={options}
      // Without a value the select would go on showing the last one.
      value={date[part] ? String(date[part]) : null}
      onChange={(text) => handleEvent(onChange, fixDay({ ...date, [part]: Number(text) }))}
      placeholder={props.placeholders?.[`${part}Placeholder`] || PLACEHOLDERS[part]}
      overflowEllipsis
      onFocus={() => {
        handleEvent(props.onFocus);
        setActiveSelect(part);
      }}
      onBlur={() => {
        handleEvent(props.onBlur);
        setActiveSelect(undefined);
      }}
      invalid={Boolean(props.error) && activeSelect !== part}
      autoFocus={dangerouslyChooseActiveSelect === part}
      openOnFocus={dangerouslyChooseActiveSelect === part}
      menuMaxHeight={props.maxHeightSelect}
      testId={testId && `${testId}__${part}`}
      id={id && `${id}__${part}`}
      menuContainerTestId={testId && `${testId}__${part}__menu`}
    />
  );

  return (
    <InputGroup {...props}>
      <div className={clsx(classes.select, classes.daySelect)}>
        {drawSelect('day', getDayOptions(date.month, date.year))}
      </div>
      {drawSelect('month', monthOptions)}
      <div className={clsx(classes.select, classes.yearSelect)}>{drawSelect('year', yearOptions)}</div>
    </InputGroup>
  );
}

export default withDefaultValue(DateSelect);
