/*
 * Builds the label's style rules from the theme. `base` holds the shape and font shared by all
 * modes, and each other key holds one colour scheme. Those keys have to match the values of `mode`
 * in Status.tsx, which looks up the class by that name.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * `& p` styles the paragraph that Status.tsx puts inside the root. Vertical `auto` margins count
 * as zero in block layout, so they remove the browser's default paragraph margins.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    base: {
      fontFamily: theme.fontFamilyBase.value,
      fontSize: theme.fontText.auto.fontSize.value,
      display: 'inline-block',
      textAlign: 'center',
      padding: '4px 6px',
      borderRadius: theme.sizeBorderRadius.auto.value,
      whiteSpace: 'nowrap',
      fontWeight: 'bold',
      '& p': {
        fontSize: theme.fontCaption2.auto.fontSize.value,
        marginTop: 'auto',
        marginBottom: 'auto',
        textTransform: 'uppercase',
        userSelect: 'none',
      },
    },
    default: {
      background: theme.colorBackgroundSecondaryAlpha.normal.value,
      color: theme.colorTextPrimary.normal.value,
    },
    warning: { background: 'rgba(255, 17, 0, 0.1)', color: theme.colorTextNegative.normal.value },
    process: { background: 'rgba(255, 158, 0, 0.1)', color: theme.colorAccentOrange.normal.value },
    done: { background: 'rgba(40, 199, 93, 0.1)', color: theme.colorTextPositive.normal.value },
    empty: { border: '1px solid rgba(0, 0, 0, 0.12)', color: 'rgba(153, 153, 153, 1)' },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'Status');
