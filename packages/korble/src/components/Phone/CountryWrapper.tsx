import done from '@tessaly/icons/src/quillon/status/done';
import clsx from 'clsx';
import Icon from '../Icon/Icon';
import Text from '../Text/Text';
import { useStyles } from './CountryWrapper.styles';

interface CountryWrapperProps {
  /** The URL of the flag. */
  icon?: string;
  text?: string | null;
  /** The country is shown in the control, not in the menu. */
  selected?: boolean;
  /** Shows a tick next to the country in the menu. */
  arrow?: boolean;
  testId?: string;
}

/** A country's flag and, if there is a `text`, its name. */
export default function CountryWrapper({ icon, text, selected, arrow, testId }: CountryWrapperProps) {
  const classes = useStyles();
  return (
    <div
      data-test-id={testId}
      className={clsx(classes.country, selected ? text && classes.selected : classes.listed)}
    >
      {!selected && arrow && (
        <div className={classes.arrow}>
          <Icon icon={done} />
        </div>
      )}
      <img className={classes.flag} src={icon} alt="" />
      {text && (
        <span className={classes.text}>
          <Text inline>{text}</Text>
        </span>
      )}
    </div>
  );
}
