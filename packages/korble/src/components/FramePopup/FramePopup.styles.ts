/*
 * Stretches the iframe over a wrapper whose size `FramePopup` sets inline, so a resize touches
 * only the wrapper.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

/**
 * `position: relative` makes the wrapper the reference for the iframe's 100% sizes.
 */
export const styles = (theme: ResolvedTheme) =>
  ({
    wrapper: { position: 'relative', maxWidth: '100%' },
    iframe: {
      position: 'absolute',
      top: 0,
      left: 0,
      width: '100%',
      height: '100%',
      border: 'none',
      borderRadius: theme.sizeBorderRadius.auto.value,
    },
  }) satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'FramePopup');
