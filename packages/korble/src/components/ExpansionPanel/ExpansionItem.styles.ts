/*
 * Builds the styles of an expandable row from the theme. The folded look is written as
 * `:not($unfolded)` rules, so the header, the body and the content wrapper each need the
 * `unfolded` class themselves. The empty classes `hover`, `statical`, `unfolded` and `leftMargin`
 * have no look of their own and exist for other selectors to refer to. CSS fades and shifts the
 * content, while the height it animates is written by the component.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { getValuesStyles } from '../helpers/getValuesObject';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Shared by the height, the opacity and the shift, so that the three run in step.
 */
const TRANSITION = '0.2s ease-in-out';
/**
 * In px. Folded content sits 32px higher and slides down into place as it unfolds.
 */
const FOLD_OFFSET = -32;
/** Horizontal position of the title beside a badge, in px. */
const TEXT_OFFSET = 64;

/** The background of an item and its header. */
const getBackgroundStyles = ({
  normal,
  hover,
}: ResolvedTheme['colorBackgroundContent' | 'colorBackgroundSecondary']) => ({
  background: normal.value,
  '& > $header': { background: normal.value },
  '& > $header:not($statical):hover': { background: hover.value },
  '& > $header$hover:not($statical)': { background: hover.value },
});

/**
 * Several rules here tie in specificity and are decided by their order. In `bg-secondary` the
 * doubled `$unfolded` weighs as much as the hover rules and comes after them, so an unfolded
 * header keeps its normal background under the pointer. `emptyBody` must stay after
 * `contentWrapper`, and its touch rule after the `leftMargin` one, or the indent for a badge would
 * come back.
 */
export const styles = (theme: ResolvedTheme) => {
  // Set on the header as well as the item, because the header paints its own background over the
  // item's corners.
  const paperRadius = theme.sizeBorderRadiusPaper.auto.value;
  // The space to the right of both the badge and the title.
  const gap = theme.sizeFieldHorizontalPadding.auto.value;
  const { fontSize, lineHeight } = getValuesStyles(theme.fontFootnote.auto);
  return {
    item: {},
    disabled: { opacity: theme.opacityDisable.value, pointerEvents: 'none', cursor: 'default' },

    header: {
      display: 'flex',
      alignItems: 'center',
      minHeight: 32,
      padding: `${theme.x4.value} 20px`,
      '&:not($statical):hover': { cursor: 'pointer' },
    },
    hover: {},
    statical: {},
    icon: {
      display: 'flex',
      flexShrink: 0,
      marginRight: gap,
    },
    coloredIcon: { '& svg': { fill: theme.colorBackgroundContent.normal.value } },
    headerText: {
      display: '-webkit-box',
      WebkitLineClamp: 2,
      WebkitBoxOrient: 'vertical',
      marginRight: gap,
      overflow: 'hidden',
      textOverflow: 'ellipsis',
    },
    togglerTextWrapper: {
      marginLeft: 'auto',
      marginRight: theme.x1.value,
      fontFamily: theme.fontFamilyAccent.value,
      fontSize,
      lineHeight,
      color: theme.colorTextPrimary.normal.value,
      userSelect: 'none',
    },
    dropDownIcon: {
      display: 'flex',
      flexShrink: 0,
      width: 16,
      height: 16,
      '& svg': { fill: theme.colorIconPrimary.normal.value },
    },
    marginLeftAuto: { marginLeft: 'auto' },
    rotateIcon: { transform: 'rotate(90deg)' },

    /** Its height is set by the component. */
    body: {
      transition: `height ${TRANSITION}`,
      willChange: 'height',
      '&:not($unfolded)': { overflow: 'hidden' },
    },
    unfolded: {},
    leftMargin: {},
    contentBorder: {
      height: 1,
      margin: '0 20px',
      background: theme.colorFieldBorderAlpha.normal.value,
      '&$leftMargin': { marginLeft: TEXT_OFFSET },
    },
    contentWrapper: {
      padding: theme.x5.value,
      transition: `opacity ${TRANSITION}, transform ${TRANSITION}`,
      willChange: 'opacity, transform',
      '&$leftMargin': { paddingLeft: TEXT_OFFSET },
      '&:not($unfolded)': { opacity: 0, transform: `translateY(${FOLD_OFFSET}px)` },
    },
    'padding-small': { padding: `0 ${theme.x5.value} ${theme.x4.value}` },
    emptyBody: { '&$emptyBody': { padding: 0 } },

    'bg-default': getBackgroundStyles(theme.colorBackgroundContent),
    'bg-secondary': {
      ...getBackgroundStyles(theme.colorBackgroundSecondary),
      '& > $header$unfolded$unfolded': { background: theme.colorBackgroundSecondary.normal.value },
    },
    'radius-paper': { borderRadius: paperRadius, '& > $header': { borderRadius: paperRadius } },

    ...createViewportStyles(
      {
        touch: {
          '& > $header': { paddingLeft: theme.x4.value, paddingRight: theme.x4.value },
          '& > $body > $contentBorder': { marginLeft: theme.x4.value, marginRight: theme.x4.value },
          '& > $body > $contentBorder$leftMargin': { marginLeft: theme.x15.value },
          '& > $body > $contentWrapper': { padding: theme.x4.value },
          '& > $body > $contentWrapper$leftMargin': { paddingLeft: theme.x15.value },
          '& > $body > $contentWrapper$emptyBody': { padding: 0 },
        },
      },
      theme,
    ),
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'ExpansionItem');
