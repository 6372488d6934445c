/*
 * Styles for a floating surface: a shared base, followed by classes that replace its corner radius
 * by mode and by single corner.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * Key order matters: between classes of equal specificity the later rule wins, so the zero radius
 * of a single corner has to follow the base and mode radii.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    base: {
      background: theme.colorBackgroundModal.normal.value,
      boxShadow: theme.elevation2.value,
      borderRadius: theme.sizeBorderRadius.auto.value,
    },
    tooltip: { borderRadius: theme.sizeBorderRadius.auto.value },
    promoTooltip: { borderRadius: theme.sizeBorderRadiusPromo.auto.value },
    dropdown: { borderRadius: theme.sizeBorderRadiusPaper.auto.value, overflow: 'hidden' },
    topLeftAngle: { borderTopLeftRadius: 0 },
    topRightAngle: { borderTopRightRadius: 0 },
    bottomLeftAngle: { borderBottomLeftRadius: 0 },
    bottomRightAngle: { borderBottomRightRadius: 0 },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Paper');
