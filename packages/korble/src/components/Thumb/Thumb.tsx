/*
 * Draws a file card: header and content lie inside a tooltip's target, and the footer beside it.
 * So the footer neither shows the hint nor triggers `onClickOpen`, though hovering it still counts
 * as hovering the card. A string becomes a background picture unless the mode is "noPreview";
 * other content is rendered as it is.
 */
import clsx from 'clsx';
import { type MouseEvent, type ReactNode, useRef } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { useThemeVar } from '../hooks/useThemeVar';
import Text from '../Text/Text';
import Tooltip, { type TooltipProps } from '../Tooltip/Tooltip';
import { useTheme } from '../theming/contexts';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Thumb.styles';

export interface ThumbProps extends BaseProps {
  /** A string is the URL of a picture, except in the mode "noPreview". */
  content?: ReactNode;
  mode?: 'preview' | 'previewFull' | 'noPreview';
  header?: ReactNode;
  /** Shown while the pointer is over the card. */
  footer?: ReactNode;
  /** "default" shows the footer as a strip along the lower edge. */
  footerMode?: string;
  /**
   * A string is set in small text no wider than the card; other nodes are rendered as they are. An
   * empty value keeps the bubble hidden.
   */
  tooltip?: ReactNode;
  /**
   * Spread after the default for `visible`, so a `visible` given here wins, even over the hiding
   * of an empty tooltip.
   */
  tooltipProps?: Omit<TooltipProps, 'overlay' | 'overlayContainer' | 'children'>;
  bgMode?: 'error';
  onClickOpen?: (event: MouseEvent<HTMLElement>) => void;
  /**
   * Shows the footer as if the pointer were over the card.
   */
  dangerouslyApplyHoverStyle?: boolean;
  classes?: ClassOverrides;
}

/**
 * Replaces characters that would end or break a quoted CSS string by their hex code, so `"` (34)
 * becomes `\22 `. The space ends the escape: without it, `"a` would turn into `\22a`, which is a
 * single other character.
 */
const cssUrl = (address: string): string =>
  `url("${address.replace(/["\\\n\r\f]/g, (character) => `\\${character.charCodeAt(0).toString(16)} `)}")`;

/**
 * The returned `ref` must be attached to the card's element, because the theme variable is looked
 * up through it.
 */
function useWrapperBgStyles({ bgMode }: Pick<ThumbProps, 'bgMode'>) {
  const ref = useRef<HTMLDivElement>(null);
  const errorColor = useThemeVar({ ref, name: useTheme().colorThumbErrorBackgroundAlpha.normal.name });
  // With `undefined`, React removes the inline background when `bgMode` is reset.
  return { ref, wrapperbgStyles: bgMode === 'error' ? { background: errorColor } : undefined };
}

/** A file as a card with a preview. */
export default function Thumb(props: ThumbProps) {
  const { content, mode, header, footer, footerMode = 'default', tooltip } = props;
  const classes = useStyles(props);
  const { ref, wrapperbgStyles } = useWrapperBgStyles(props);
  // Without a mode, a string still counts as a picture.
  const isPicture = typeof content === 'string' && mode !== 'noPreview';
  return (
    <div
      {...baseProps(props)}
      ref={ref}
      className={clsx(classes.thumb, props.dangerouslyApplyHoverStyle && classes.hover)}
    >
      <Tooltip
        // Avoids an empty bubble if there is no tooltip.
        visible={tooltip ? undefined : false}
        {...props.tooltipProps}
        overlay={
          typeof tooltip === 'string' ? (
            <div className={classes.textContainer}>
              <Text mode="small">{tooltip}</Text>
            </div>
          ) : (
            tooltip
          )
        }
        overlayContainer={document.body}
      >
        <div
          className={classes.wrapperBg}
          style={wrapperbgStyles}
          data-test-id="wrapper-bg"
          onClick={props.onClickOpen}
        >
          {header && (
            <div
              className={clsx(classes.header, mode === 'previewFull' && classes.headerPreviewFull)}
              data-test-id="header"
            >
              {header}
            </div>
          )}
          <div className={mode && classes[mode]} data-test-id={mode}>
            {isPicture ? (
              <div className={classes.image} style={{ backgroundImage: cssUrl(content) }} />
            ) : (
              content
            )}
          </div>
        </div>
      </Tooltip>
      {footer && (
        <div
          className={clsx(classes.footerBase, footerMode === 'default' && classes.footerNormal)}
          data-test-id="thumb-footer"
        >
          {footer}
        </div>
      )}
    </div>
  );
}
