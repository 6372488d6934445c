/*
 * Turns the theme into the rules of the notice and wraps them in the hook that the component
 * calls. By default the panel is a wrapping row, with icon and text sharing one flexible box and
 * the button behind it. The touch rules are spread in last and turn that row into a column with a
 * button of full width.
 */
import { createViewportStyles } from '../assets/viewportStylesHelper';
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * `closable` stands below `infoPanel` because both set the right padding with a single class, and
 * CSS then lets the later rule win. In the touch layout, `order: 1` moves the icon behind the text
 * without a change to the markup, so its margin switches from the right side to the left.
 */
export const styles = (theme: ResolvedTheme) => {
  // `$icon` points to the `icon` rule of this sheet, so a mode class set on the panel colours the
  // round badge nested in it.
  const badge = (background: string) => ({ '& $icon': { background } });
  return {
    infoPanel: {
      position: 'relative',
      display: 'flex',
      // With large text, the button wraps onto its own line.
      flexWrap: 'wrap',
      alignItems: 'center',
      rowGap: theme.x2.value,
      boxSizing: 'border-box',
      width: '100%',
      borderRadius: theme.sizeBorderRadiusPaper.auto.value,
      padding: `${theme.x3.value} ${theme.x3.value} ${theme.x3.value} ${theme.x5.value}`,
    },
    closable: { paddingRight: theme.x5.value },
    infoPanelFullClickable: { cursor: 'pointer', userSelect: 'none' },
    iconTextBox: { display: 'flex', alignItems: 'center', flex: '1 1 0' },
    icon: {
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      flexShrink: 0,
      width: 40,
      height: 40,
      marginRight: theme.x5.value,
      borderRadius: '50%',
      fill: theme.colorIconContrast.normal.value,
    },
    primary: badge(theme.colorBackgroundAccent.normal.value),
    notify: badge(theme.colorBackgroundAccentAlternative.normal.value),
    danger: badge(theme.colorBackgroundNegative.normal.value),
    positive: badge(theme.colorIconPositive.normal.value),
    text: { flexGrow: 1, textAlign: 'left' },
    button: { display: 'flex', flexShrink: 0, marginLeft: theme.x5.value },
    cross: {
      position: 'absolute',
      top: theme.x1.value,
      right: theme.x1.value,
      '& svg': { fill: theme.colorTextPrimary.normal.value },
    },
    ...createViewportStyles(
      {
        touch: {
          flexDirection: 'column',
          padding: theme.x5.value,
          '& $iconTextBox': { flex: 'none', width: '100%' },
          '& $icon': { order: 1, marginLeft: theme.x5.value, marginRight: 0 },
          '& $button': { width: '100%', marginTop: theme.x5.value, marginLeft: 0 },
        },
      },
      theme,
    ),
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'InfoPanel');
