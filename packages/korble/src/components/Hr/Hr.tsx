import clsx from 'clsx';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { useResponsive } from '../theming/contexts';
import type { ResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Hr.styles';

export interface HrProps extends BaseProps {
  /** Extends the line over the side padding of a popup. Defaults to true. */
  oversize?: boolean;
  /** Also shows the line on touch screens. */
  mobileVisible?: boolean;
  mode?: 'normal' | 'error';
  responsive?: ResponsiveMode;
  classes?: ClassOverrides;
}

/** A thin horizontal line. */
export default function Hr(props: HrProps) {
  const { oversize, mobileVisible, mode = 'normal' } = props;
  const contextMode = useResponsive();
  const classes = useStyles(props);

  const className = clsx(
    classes.hr,
    oversize !== false && classes.oversize,
    mobileVisible && classes.mobileVisible,
    mode === 'error' && classes.error,
    mode === 'normal' && classes.normal,
    createViewportClasses({ classes, responsive: props.responsive ?? contextMode }),
  );
  return <div {...baseProps(props)} className={className} />;
}
