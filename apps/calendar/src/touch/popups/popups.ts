import type { ComponentType } from 'react';
import type { PopupTypes } from '../../hooks/popup/PopupTypes';

/** The popup of each kind. It gets the data that the screen has handed over as its properties. */
export const popups: Partial<Record<PopupTypes, ComponentType<never>>> = {};
