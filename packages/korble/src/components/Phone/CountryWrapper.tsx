import done from '@tessaly/icons/src/quillon/status/done';
import clsx from 'clsx';
import Icon from '../Icon/Icon';
import Text from '../Text/Text';
import { useStyles } from './CountryWrapper.styles';

interface CountryWrapperProps {
  /** The address of the flag's picture. */
  icon?: string;
  text?: string | null;
  /** Stands in the control, not in the menu. */
  selected?: boolean;
  /** Ticks the country in the menu. */
  arrow?: boolean;
  testId?: string;
}

/** A country's flag, with its name unless there is no room for it. */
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
