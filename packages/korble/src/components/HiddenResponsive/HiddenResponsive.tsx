/*
 * Wraps its children in a div that CSS hides on one kind of screen. The responsive mode comes from
 * the prop or else from the theme context, and is turned into viewport classes that are joined
 * with the component's own.
 */
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import { useResponsive } from '../theming/contexts';
import { type OldResponsiveMode, type ResponsiveMode, toResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './HiddenResponsive.styles';

export interface HiddenResponsiveProps extends BaseProps {
  /** Where the content is hidden: on touch screens ("mobile") or on desktop ones. */
  type?: 'mobile' | 'desktop';
  /**
   * Displays the wrapper as a block instead of inline.
   */
  block?: boolean;
  /**
   * Older mode names are accepted too and converted by `toResponsiveMode`.
   */
  responsive?: ResponsiveMode | OldResponsiveMode;
  children?: ReactNode;
  classes?: ClassOverrides;
}

/** Hides its content on touch screens or on desktop ones. */
export default function HiddenResponsive(props: HiddenResponsiveProps) {
  const contextMode = useResponsive();
  const classes = useStyles(props);
  // Only "desktop" adds a class; leaving `type` out therefore acts like "mobile".
  const className = clsx(
    classes.base,
    props.block && classes.block,
    props.type === 'desktop' && classes.hiddenDesktop,
    createViewportClasses({ classes, responsive: toResponsiveMode(props.responsive ?? contextMode) }),
  );
  // The children are rendered even while hidden, so they stay mounted and keep their state.
  return (
    <div {...baseProps(props)} className={className}>
      {props.children}
    </div>
  );
}
