import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './ProgressBar.styles';

export interface ProgressBarProps {
  /** The filled part of the bar, 0 to 100. */
  percent: number;
  /** Colour of the filled part; without colours the bar is invisible. */
  primaryColor?: string;
  /** Colour of the track. */
  secondaryColor?: string;
  testId?: string;
  classes?: ClassOverrides;
}

/** A thin horizontal bar, filled from the left. */
export default function ProgressBar(props: ProgressBarProps) {
  const { percent, primaryColor, secondaryColor, testId = 'progress-bar' } = props;
  const { statusLine } = useStyles(props);
  return (
    <div
      role="progressbar"
      aria-valuenow={percent}
      data-test-id={testId}
      className={statusLine}
      style={{ background: secondaryColor }}
    >
      <div
        data-test-id={`${testId}-status-line`}
        className={statusLine}
        style={{ width: `${percent}%`, background: primaryColor }}
      />
    </div>
  );
}
