import { fillIcon, type IconTree } from '@quillon/korble';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';
import { MAP_TYPE_TO_ICON, MAP_TYPE_TO_ICON_COLOR } from './attachPictures';
import type { ATTACH_TYPE } from './attachTypes';

/** Returns a file type's icon in its own colour, or else in the light theme's grey, even in dark mode. */
export const getAttachIcon = (type: ATTACH_TYPE, fill = MAP_TYPE_TO_ICON_COLOR[type]): IconTree =>
  fillIcon(MAP_TYPE_TO_ICON[type], { fill: fill ?? calendar.colorIconSecondary.normal });
