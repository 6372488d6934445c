/*
 * Styles the frame around a control: border, corners, background and width. Outside a group a
 * frame has both `first` and `last`, hence four borders and four round corners; in the middle of a
 * group it has neither and loses its side borders to the dividers. The empty rules only name
 * states that other selectors combine.
 */
import { border } from '../theme/mixins';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Focus stands after hover with equal specificity, so a focused frame keeps its focus colour under
 * the pointer.
 */
const borderColors = (rest: string, hover: string, focus: string) => ({
  borderColor: rest,
  '&:hover, &$hover': { borderColor: hover },
  '&$focus': { borderColor: focus },
});

/** The order matters: if several states set a border colour, the later one wins. */
const frameStyles = (theme: ResolvedTheme) => {
  const { colorFieldBorderAlpha: field, colorStrokeNegative: negative } = theme;
  const secondary = theme.colorBackgroundSecondaryAlpha;
  // Disabled and read-only repeat the resting colour to cancel hover and focus above them. Invalid
  // comes later, so an invalid read-only frame is still negative. Secondary combined with invalid
  // has one class more than either alone and therefore wins, which keeps such a frame in the
  // secondary colour.
  return {
    ...borderColors(field.normal.value, field.hover.value, field.active.value),
    '&$disabled, &$readOnly': { borderColor: field.normal.value },
    '&$secondary': borderColors(secondary.normal.value, field.hover.value, field.active.value),
    '&$invalid': borderColors(negative.normal.value, negative.hover.value, negative.active.value),
    '&$secondary$invalid, &$secondary$disabled, &$secondary$readOnly': borderColors(
      secondary.normal.value,
      secondary.hover.value,
      secondary.hover.value,
    ),
  };
};

export const styles = (theme: ResolvedTheme) => {
  const radius = theme.sizeBorderRadius.auto.value;
  const content = theme.colorBackgroundContent;
  // `background` stands after `disabled`, so a disabled frame with a background keeps the content
  // colour instead of the secondary tint. `link` and `withoutBorders` follow `base` and switch off
  // the border style, which leaves any state colour without effect.
  return {
    base: {
      position: 'relative',
      flexGrow: 1,
      ...border(theme),
      transition: 'border-color 0.3s',
      ...frameStyles(theme),
      '&:not($first)': { borderLeftWidth: 0 },
      '&:not($last)': { borderRightWidth: 0 },
      // In a group, it can become narrower than its text.
      '&:not($first), &:not($last)': { minWidth: 0 },
    },
    first: { borderTopLeftRadius: radius, borderBottomLeftRadius: radius },
    last: { borderTopRightRadius: radius, borderBottomRightRadius: radius },
    hover: {},
    focus: {},
    readOnly: {},
    secondary: {},
    invalid: {},
    inline: {
      display: 'inline-block',
      flex: 'none',
      '&:not(:last-of-type)': { borderRightWidth: 0 },
      // Leaves room for the control beside it when the text is large.
      '&:not($first), &:not($last)': { maxWidth: '70%' },
    },
    fit: { boxSizing: 'border-box', height: '100%' },
    disabled: {
      opacity: theme.opacityDisable.value,
      background: theme.colorBackgroundSecondaryAlpha.normal.value,
    },
    background: {
      background: content.normal.value,
      '&:hover, &$hover': { background: content.hover.value },
      '&$focus': { background: content.active.value },
      '&$disabled, &$readOnly': { background: content.normal.value },
    },
    link: { borderStyle: 'none' },
    withoutBorders: { borderStyle: 'none' },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'InputView');
