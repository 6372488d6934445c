import { createContext } from 'react';
import { Appearance } from '../utils/appearance';

/** The current appearance, for components that choose colours or pictures in code. */
export const ThemeManagerContext = createContext({ appearance: Appearance.LIGHT });
