/*
 * Shows the month's name and two paging buttons. It keeps no state: the parent works out the
 * neighbouring months and whether they may be shown, and a click only calls back. The title is a
 * live region, so screen readers can announce the new month while the focus stays on the button.
 */
import dropPrevious from '@tessaly/icons/src/quillon/navigation/drop_previous';
import Icon from '../Icon/Icon';
import Text from '../Text/Text';
import { intlConfig } from '../utils/i18n';
import type { DatePickerProps } from './DatePicker';
import { useStyles } from './DatePicker.styles';

interface DatePickerHeadProps extends Pick<DatePickerProps, 'buttonType' | 'size'> {
  month: Date;
  /**
   * Undefined if there is no limit, which leaves the button enabled.
   */
  disabledPrev?: boolean;
  disabledNext?: boolean;
  onPrev: () => void;
  onNext: () => void;
}

/**
 * Russian formatting adds "г." after a year, as in "январь 2022 г.". Removing it leaves a space at
 * the end. The small title has no year, so nothing is replaced.
 */
const getTitle = (month: Date, isSmall: boolean): string =>
  intlConfig.formatDate(month, { month: 'long', year: isSmall ? undefined : 'numeric' }).replace('г.', '');

/** The name of the shown month, with buttons for the previous and the next one. */
export function DatePickerHead(props: DatePickerHeadProps) {
  const { month, buttonType } = props;
  const classes = useStyles();
  const isSmall = props.size === 'small';
  return (
    <div className={classes.head}>
      <div className={classes.headMonth} data-test-id="header-month" aria-live="polite">
        <Text mode={isSmall ? 'h5' : 'h4'}>{getTitle(month, isSmall)}</Text>
      </div>
      <div className={classes.headControls}>
        <button
          type={buttonType}
          className={classes.headButton}
          data-test-id="previous-month"
          aria-label="Предыдущий месяц"
          disabled={props.disabledPrev}
          onClick={props.onPrev}
        >
          <Icon icon={dropPrevious} />
        </button>
        <button
          type={buttonType}
          className={classes.headButton}
          data-test-id="next-month"
          aria-label="Следующий месяц"
          disabled={props.disabledNext}
          onClick={props.onNext}
        >
          <Icon icon={dropPrevious} upsidedown />
        </button>
      </div>
    </div>
  );
}
