/*
 * Renders an empty div whose classes alone give it a size. The props choose the direction and size
 * classes, and the responsive mode, from the props or else the context, adds the viewport classes.
 */
import clsx from 'clsx';
import { modsClassName } from '../assets/modsClassName';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { sizes } from '../common/size';
import { useResponsive } from '../theming/contexts';
import { type OldResponsiveMode, type ResponsiveMode, toResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Space.styles';

/**
 * One flag per size; the type doesn't stop a caller from setting two.
 */
export interface SpaceProps extends Partial<Record<(typeof sizes)[number], boolean>> {
  vertical?: boolean;
  /** Keeps the spacer inline on touch screens, where it otherwise becomes a vertical gap. */
  inline?: boolean;
  responsive?: ResponsiveMode | OldResponsiveMode;
  classes?: ClassOverrides;
}

/** A fixed gap between its neighbours. */
export default function Space(props: SpaceProps) {
  const contextMode = useResponsive();
  const classes = useStyles(props);
  // The conversion comes after the choice of the mode, so a prop with an old mode name still
  // overrides the context.
  const className = clsx(
    classes.space,
    modsClassName(classes, props, 'vertical', 'inline', ...sizes),
    createViewportClasses({ classes, responsive: toResponsiveMode(props.responsive ?? contextMode) }),
  );
  return <div className={className} />;
}
