import { ZIndexLayers } from '../../common/ZIndexLayers';
import { createUseStyles } from '../../theming/createUseStyles';
import type { StyleMap } from '../../theming/styleTypes';

export const styles = {
  list: { fontSize: 15, zIndex: ZIndexLayers.DROPDOWN_MENU },
  /** The position of the list while it is measured: directly below a control, overlapping its frame's borders. */
  floating: { position: 'absolute', top: 38, left: -1 },
  right: { left: 'auto', right: -1 },
  /** At least as wide as the control's frame. */
  wide: { minWidth: 'calc(100% + 2px)' },
  area: { position: 'relative', overflow: 'auto' },
  items: { padding: '5px 0' },
  ruler: { position: 'absolute', display: 'none' },
} satisfies StyleMap;

export const useStyles = createUseStyles(styles, 'SelectList');
