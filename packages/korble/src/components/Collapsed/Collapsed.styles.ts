/*
 * Fades and resizes a block with two transitions, one of which starts slightly after the other.
 */
import { createUseStyles } from '../theming/createUseStyles';
import type { StyleMap } from '../theming/styleTypes';
import type { ResolvedTheme } from '../theming/types';

export const styles = (theme: ResolvedTheme) => {
  const now = `${theme.animationDurationM.value} ${theme.animationEasingDefault.value}`;
  // The second time in a transition is its delay, here 0.05s.
  const later = `${now} 0.05s`;
  return {
    collapsedBlock: { opacity: 1, transition: `height ${now}, opacity ${later}` },
    collapsed: { opacity: 0, pointerEvents: 'none', transition: `opacity ${now}, height ${later}` },
  } satisfies StyleMap;
};

export const useStyles = createUseStyles(styles, 'Collapsed');
