import DatePicker, { type DatePickerProps } from '../DatePicker/DatePicker';
import Dropdown, { type DropdownProps } from '../Dropdown/Dropdown';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './DatePickerable.styles';

export interface DatePickerableProps {
  onChange: (date: Date) => void;
  date?: Date;
  datePickerProps?: Omit<DatePickerProps, 'testId' | 'value' | 'onChange'>;
  dropdownProps?: Omit<DropdownProps, 'overlay' | 'children'>;
  /** The content that opens the picker when it is clicked. */
  children?: DropdownProps['children'];
  classes?: ClassOverrides;
}

/** A date picker that opens beside its content and closes once a day is chosen. */
export default function DatePickerable(props: DatePickerableProps) {
  const { onChange, date, datePickerProps, dropdownProps, children } = props;
  const classes = useStyles(props);
  return (
    <div className={classes.activePeriod}>
      <Dropdown
        placement="bottomLeft"
        {...dropdownProps}
        overlay={({ closeOverlay }) => (
          <DatePicker
            {...datePickerProps}
            testId="date-picker"
            value={date}
            onChange={(chosen) => {
              onChange(chosen);
              closeOverlay();
            }}
          />
        )}
      >
        {children}
      </Dropdown>
    </div>
  );
}
