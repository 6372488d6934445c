import type { ComponentType } from 'react';
import type { PopupData } from '../../hooks/popup/PopupData';

/** The popup of each kind. It gets the data that the screen has handed over as its properties. */
export const popups: { [Type in keyof PopupData]?: ComponentType<PopupData[Type]> } = {};
