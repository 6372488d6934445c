/*
 * Renders the push button: it works out from the props which classes, content and attributes
 * apply, then picks one of two elements to carry them. The label decides much of this, since
 * without text an icon gets no gap and the button may count as icon-only. `content` and `attrs`
 * are built once and shared by both results: a plain `button`, or `IconColoredButton` when the
 * leading icon supplies the colour. The look itself comes from the style entries, which the class
 * names select.
 */
import clsx from 'clsx';
import type { CSSProperties, ReactNode } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { getTextChildren, type TextChildren } from '../assets/getTextChildren';
import { modsClassName } from '../assets/modsClassName';
import { createViewportClasses } from '../assets/viewportStylesHelper';
import Icon from '../Icon/Icon';
import type { IconTree } from '../Icon/iconTree';
import Progress from '../Progress/Progress';
import { useResponsive } from '../theming/contexts';
import type { ClassMap, ClassOverrides } from '../theming/styleTypes';
import { getSvgColor } from '../utils/getSvgColor';
import { useStyles } from './Button.styles';
import { IconColoredButton } from './IconColoredButton';

/**
 * Each name is both a boolean prop and a style entry, so a new flag also needs an entry of the
 * same name in the styles.
 */
const FLAGS = [
  'primary',
  'warning',
  'danger',
  'secondary',
  'fluid',
  'large',
  'small',
  'flat',
  'contrast',
  'disabled',
] as const;

/** Maps `textAlign` to `justify-content`, because a button is a flex row. */
const JUSTIFY_CONTENT: Readonly<Partial<Record<string, string>>> = {
  left: 'flex-start',
  start: 'flex-start',
  right: 'flex-end',
  end: 'flex-end',
};

export interface ButtonProps
  extends BaseProps,
    TextChildren,
    Partial<Record<(typeof FLAGS)[number], boolean>> {
  /**
   * Separate from the `flat` and `contrast` flags, which select other style entries. Only the
   * variants are taken into account by the rules of the coloured kinds.
   */
  variant?: 'regular' | 'flat' | 'contrast';
  /** Makes an icon-only button circular. */
  round?: boolean;
  /** Replaces the label with a spinner and disables the button. */
  progress?: boolean;
  /** Shows a small spinner before the label. The button stays enabled. */
  progressText?: boolean;
  icon?: IconTree | null;
  iconAfter?: IconTree | null;
  /** Replaces `iconAfter`. */
  contentAfter?: ReactNode;
  iconSizeX?: number;
  /**
   * An icon-only button behaves as if this were set. The colour is read from `icon`, not from
   * `iconAfter`.
   */
  iconColorInherit?: boolean;
  /** "stretch" lets the label fill the width that icons and other content leave free. */
  textMode?: 'auto' | 'stretch';
  textAlign?: CSSProperties['textAlign'];
  type?: 'button' | 'submit' | 'reset';
  /**
   * This and the next two props add marker classes that the state selectors match, so a state can
   * be displayed without any interaction.
   */
  dangerouslyApplyFocusStyle?: boolean;
  dangerouslyApplyHoverStyle?: boolean;
  dangerouslyApplyActiveStyle?: boolean;
  dangerouslyStopAnimation?: boolean;
  classes?: ClassOverrides;
}

interface ContentProps {
  classes: ClassMap<'inner' | 'innerContent' | 'iconWithText' | 'contentWithText' | 'contentWithTextBefore'>;
  isAfter?: boolean;
  /**
   * Lets the button's rules colour the icon when there is text. `contentAfter` is passed without
   * it, so its own graphics keep their colours.
   */
  isIcon?: boolean;
  hasText: boolean;
  children: ReactNode;
}

/** An icon or other content beside the label, separated from it by a gap. */
const Content = ({ classes, isAfter = false, isIcon = false, hasText, children }: ContentProps) => (
  <div
    className={clsx(
      classes.inner,
      classes.innerContent,
      hasText && isIcon && classes.iconWithText,
      hasText && (isAfter ? classes.contentWithTextBefore : classes.contentWithText),
    )}
  >
    {children}
  </div>
);

interface WrappedProgressProps
  extends Pick<
    ButtonProps,
    'progress' | 'progressText' | 'primary' | 'variant' | 'dangerouslyStopAnimation'
  > {
  classes: ClassMap<'inner' | 'progress' | 'progressText'>;
}

/**
 * With `progress` the spinner is 20 px and lies centred over the whole button, which is its
 * positioned ancestor. With `progressText` alone it is 16 px and takes its place in the row. If
 * both are set, the size and overlay of `progress` apply.
 */
function WrappedProgress({
  classes,
  progress,
  progressText,
  primary,
  variant,
  ...rest
}: WrappedProgressProps) {
  // A regular primary button passes `accent` to the spinner, and a flat or contrast one passes
  // `primary`. Without the `primary` prop neither is set.
  const isOnBackground = variant !== 'flat' && variant !== 'contrast';
  return (
    <div className={clsx(classes.inner, progressText && classes.progressText)}>
      <div className={clsx(progress && classes.progress)}>
        <Progress
          size={progress ? 20 : 16}
          accent={primary && isOnBackground}
          primary={primary && !isOnBackground}
          dangerouslyStopAnimation={rest.dangerouslyStopAnimation}
        />
      </div>
    </div>
  );
}

/** The kit's push button. An icon-only button needs a `title` as its accessible name. */
export default function Button(props: ButtonProps) {
  const {
    variant = 'regular',
    textAlign = 'center',
    icon,
    iconAfter,
    contentAfter,
    iconSizeX,
    progress,
    progressText,
  } = props;
  const responsive = useResponsive();
  const classes = useStyles(props);

  const label = getTextChildren(props);
  const hasText = Boolean(label);
  // An icon with `contentAfter` but no label does not count, so it keeps the normal padding and is
  // not made round.
  const isIconOnly = Boolean(icon || iconAfter) && !hasText && !contentAfter;
  const inheritsIconColor = Boolean(props.iconColorInherit || isIconOnly);

  // The order of names in this list has no effect on the look; the order of the style entries
  // decides which rule wins.
  const className = clsx(
    classes.base,
    modsClassName(classes, props, ...FLAGS),
    variant === 'flat' && classes.variantFlat,
    variant === 'contrast' && classes.variantContrast,
    inheritsIconColor && classes.bgColorInheritFromIcon,
    isIconOnly && classes.icon,
    isIconOnly && props.round && classes.round,
    progress && classes.progressWrapper,
    props.dangerouslyApplyFocusStyle && classes.focus,
    props.dangerouslyApplyHoverStyle && classes.hover,
    props.dangerouslyApplyActiveStyle && classes.active,
    createViewportClasses({ classes, responsive }),
  );

  // While in progress the label is hidden by `visibility`, so it still takes up space and the
  // button keeps its width. Icons and `contentAfter` stay visible.
  const content = (
    <>
      {icon && (
        <Content classes={classes} hasText={hasText} isIcon>
          <Icon icon={icon} sizeX={iconSizeX} />
        </Content>
      )}
      {(progress || progressText) && (
        <WrappedProgress
          classes={classes}
          progress={progress}
          progressText={progressText}
          primary={props.primary}
          variant={variant}
          dangerouslyStopAnimation={props.dangerouslyStopAnimation}
        />
      )}
      <span
        className={`${classes.inner} ${classes.innerTextWrapper}`}
        style={progress ? { visibility: 'hidden' } : undefined}
      >
        {label}
      </span>
      {contentAfter ? (
        <Content classes={classes} hasText={hasText} isAfter>
          {contentAfter}
        </Content>
      ) : (
        iconAfter && (
          <Content classes={classes} hasText={hasText} isAfter isIcon>
            <Icon icon={iconAfter} sizeX={iconSizeX} />
          </Content>
        )
      )}
    </>
  );

  // The shared props come first so that the values below win over them. `type` defaults to
  // `button` because a browser would otherwise treat the button as a submit button in a form.
  // Alignments missing from the map, such as `justify`, end up centred.
  const attrs = {
    ...baseProps(props),
    type: props.type ?? 'button',
    className,
    disabled: Boolean(props.disabled || progress),
    'aria-busy': progress || progressText ? true : undefined,
    // Screen readers skip the hidden label.
    'aria-label': progress && typeof label === 'string' ? label : undefined,
    style: { textAlign, justifyContent: JUSTIFY_CONTENT[textAlign] ?? 'center' },
    children:
      props.textMode === 'stretch' ? <div className={classes.wrapperStretch}>{content}</div> : content,
  } as const;
  // The hooks above must stay before this early return, so that they run on every render. If
  // `icon` changes so that the other branch is taken, React mounts a new DOM button and the old
  // one loses its focus.
  if (!icon || !inheritsIconColor || !getSvgColor(icon)) return <button {...attrs} />;
  return (
    <IconColoredButton
      {...attrs}
      icon={icon}
      variant={variant}
      isInitiallyHovered={props.dangerouslyApplyHoverStyle}
      isInitiallyActive={props.dangerouslyApplyActiveStyle}
    />
  );
}
