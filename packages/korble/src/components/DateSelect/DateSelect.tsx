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

/** A date that may be incomplete. Months start at 1; a part that is 0 counts as missing. */
export interface PartialDate {
  day?: number;
  month?: number;
  year?: number;
}

export interface DateSelectProps extends BaseProps {
  /** If given, the component is controlled; null is an empty date. */
  value?: PartialDate | null;
  /** Also called immediately, with a corrected day, if the month of `value` doesn't have its day. */
  onChange?: (date: PartialDate) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Shows all selects except the focused one as invalid. */
  error?: unknown;
  placeholders?: Partial<Record<`${keyof PartialDate}Placeholder`, string>>;
  /** In px. */
  maxHeightSelect?: number;
  /** This select is focused on mount, and opens its menu whenever it gets the focus. */
  dangerouslyChooseActiveSelect?: keyof PartialDate;
  classes?: ClassOverrides;
}

/** Without a placeholder, a select on a touch screen would show its first option for a missing part. */
const PLACEHOLDERS: Readonly<Record<keyof PartialDate, string>> = {
  day: 'День',
  month: 'Месяц',
  year: 'Год',
};

/** Limits the day to the last one of the month. */
function fixDay({ day, month, year }: PartialDate): PartialDate {
  return { day: day && Math.min(day, getMonthMaxDay(month, year)), month, year };
}

/** Three selects for a day, a month and a year up to the current one, which can be chosen in any order. */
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

  const renderSelect = (part: keyof PartialDate, options: readonly DateOption[]) => (
    <Select
      options={options}
      // `undefined` would make the select uncontrolled, and it could show an earlier choice again.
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
        {renderSelect('day', getDayOptions(date.month, date.year))}
      </div>
      {renderSelect('month', monthOptions)}
      <div className={clsx(classes.select, classes.yearSelect)}>{renderSelect('year', yearOptions)}</div>
    </InputGroup>
  );
}

export default withDefaultValue(DateSelect);
