import { fillIcon, type IconTree } from '@quillon/korble';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';

/** Fills an icon with the light theme's grey, which is also used in the dark theme. */
export const secondaryIcon = (icon: IconTree): IconTree =>
  fillIcon(icon, { fill: calendar.colorIconSecondary.normal });
