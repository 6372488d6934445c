/*
 * Styles the picker mainly through the direct children of its wrapper, since the select and the
 * spinner draw their own frames. `LabelPicker` adds the state classes to the wrapper and hands the
 * sheet on to the spinner, which uses `progress`.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

const MIN_WIDTH = 50;

/**
 * `hideSelect` must reset `minHeight` as well as `height`, or the minimum from `wrapper` would
 * keep the hidden select tall.
 */
export const styles = (theme: ResolvedTheme) => {
  const tint = theme.colorBackgroundSecondaryAlpha;
  return {
    wrapper: {
      position: 'relative',
      display: 'inline-block',
      verticalAlign: 'middle',
      width: 'inherit',
      minWidth: MIN_WIDTH,
      '& > *': {
        minHeight: theme.x6.value,
        minWidth: MIN_WIDTH,
        background: tint.normal.value,
      },
      '& > *:hover': { background: tint.hover.value },
    },
    active: { '& > *': { background: tint.active.value } },
    hideSelect: { '& > :first-child': { height: 0, minHeight: 0, outline: 'none', visibility: 'hidden' } },
    progress: {
      position: 'absolute',
      top: 0,
      left: 0,
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      width: '100%',
      height: '100%',
    },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'LabelPicker');
