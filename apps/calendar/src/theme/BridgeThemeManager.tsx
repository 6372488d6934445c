import type { ReactNode } from 'react';
import type { Appearance } from '../utils/appearance';

interface BridgeThemeManagerProps {
  appearance: Appearance;
  viewport: 'touch' | 'desktopS';
  children: ReactNode;
}

export const BridgeThemeManager = ({ children }: BridgeThemeManagerProps) => children;
