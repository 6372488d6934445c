/*
 * Draws the notice: an optional icon, the text, a button and an optional close button. The mode
 * selects two things, a class that colours the icon's badge and a theme token whose current value
 * becomes the inline gradient behind the panel. The touch layout adds a class and makes the button
 * fluid.
 */
import clsx from 'clsx';
import type { ComponentType, MouseEvent, PropsWithChildren } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { getTextChildren, type TextChildren } from '../assets/getTextChildren';
import Button, { type ButtonProps } from '../Button/Button';
import { CrossButton } from '../common/CrossButton';
import { useThemeVar } from '../hooks/useThemeVar';
import Icon from '../Icon/Icon';
import type { IconTree } from '../Icon/iconTree';
import { useResponsive, useTheme } from '../theming/contexts';
import type { ResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import { ConditionalWrapper } from '../utils/ConditionalWrapper';
import { createGradient } from './createGradient';
import { useStyles } from './InfoPanel.styles';

/**
 * The keys also form the type of `mode`. A new mode needs an entry here and a style rule of the
 * same name, because the panel looks up `classes[mode]`.
 */
const gradientTokens = {
  primary: 'colorBackgroundAccent',
  notify: 'colorBackgroundAccentAlternative',
  danger: 'colorBackgroundNegative',
  positive: 'colorBackgroundPositive',
} as const;

export interface InfoPanelProps extends BaseProps, TextChildren {
  /**
   * Without a mode, the panel has neither a gradient nor a coloured badge.
   */
  mode?: keyof typeof gradientTokens;
  icon?: IconTree;
  /**
   * Spread after `fluid`, so a `fluid` given here overrides the one derived from the touch layout.
   */
  buttonProps?: ButtonProps;
  buttonWrapper?: ComponentType<PropsWithChildren>;
  /** Adds a close button. */
  onClose?: (event: MouseEvent<HTMLElement>) => void;
  /** The layout for touch screens is only used if this or, by default, the context is "touch". */
  responsive?: ResponsiveMode;
  classes?: ClassOverrides;
}

/** A notice across the full width, with a button. */
export default function InfoPanel(props: InfoPanelProps) {
  const { mode, icon, buttonProps, buttonWrapper, onClick, onClose } = props;
  const contextMode = useResponsive();
  // The panel's own prop takes precedence; the context counts only if the prop is null or
  // undefined.
  const isTouch = (props.responsive ?? contextMode) === 'touch';
  const classes = useStyles(props);
  const theme = useTheme();
  // Converted to a number because the gradient doubles it: a tone of 0.08 fades an opaque colour
  // from 0.16 on the left to 0.08 on the right.
  const tone = Number(useThemeVar({ name: theme.toneValueActive.name }));
  // Hooks must run on each render, so a colour is looked up even without a mode, with primary as
  // the fallback. The style below then ignores it.
  const color = useThemeVar({ name: theme[gradientTokens[mode ?? 'primary']].normal.name });

  return (
    <div
      {...baseProps(props)}
      className={clsx(
        classes.infoPanel,
        mode && classes[mode],
        onClick && classes.infoPanelFullClickable,
        onClose && classes.closable,
        isTouch && classes.touch,
      )}
      style={{
        background:
          mode && createGradient({ colorFaded: `${color}`, toneValueX2: tone, toneValueX4: tone * 2 }),
      }}
    >
      <div className={classes.iconTextBox}>
        {icon && (
          <div className={classes.icon}>
            <Icon icon={icon} />
          </div>
        )}
        <div className={classes.text} data-test-id="info-panel-text">
          {getTextChildren(props)}
        </div>
      </div>
      <div className={classes.button}>
        <ConditionalWrapper condition={buttonWrapper} Wrapper={buttonWrapper!}>
          <Button fluid={isTouch} {...buttonProps} />
        </ConditionalWrapper>
      </div>
      {onClose && <CrossButton className={classes.cross} testId="close" onClick={onClose} />}
    </div>
  );
}
