/*
 * Builds a square box around the spinner icon. The colour and the animation come from classes
 * chosen by the props, while the size is set inline.
 */
import clsx from 'clsx';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { modsClassName } from '../assets/modsClassName';
import Icon from '../Icon/Icon';
import spinner from '../pictures/progress';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Progress.styles';

export interface ProgressProps extends BaseProps {
  /** Width and height in px. */
  size?: number;
  /**
   * With several colours set, `accent` wins over `secondary`, and that over `primary`.
   */
  primary?: boolean;
  secondary?: boolean;
  /** For use on a coloured background. */
  accent?: boolean;
  dangerouslyStopAnimation?: boolean;
  classes?: ClassOverrides;
}

/** An endlessly turning spinner. */
export default function Progress(props: ProgressProps) {
  const classes = useStyles(props);
  // One string serves as width, height, line height and font size, so 16 gives "16px" for all
  // four. A size of 0 is kept, as `??` replaces just null and undefined.
  const size = `${props.size ?? 32}px`;
  return (
    <div
      role="progressbar"
      {...baseProps(props)}
      className={clsx(
        classes.base,
        modsClassName(classes, props, 'primary', 'secondary', 'accent', 'dangerouslyStopAnimation'),
      )}
      style={{ width: size, height: size, lineHeight: size, fontSize: size }}
    >
      <Icon icon={spinner} />
    </div>
  );
}
