import { BridgeEventType } from '@quillon-core/bridge';
import { useState } from 'react';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';
import { Appearance } from '../utils/appearance';
import { enumMember } from '../utils/enumMember';
import { ThemeManager, type ThemeManagerProps } from './ThemeManager';

/** Follows the appearance of the host app, beginning with the one given. */
export function BridgeThemeManager({ appearance: initialAppearance, ...props }: ThemeManagerProps) {
  const [appearance, setAppearance] = useState(initialAppearance);
  useBridgeSubscription(BridgeEventType.SetTheme, (payload) => {
    setAppearance((current) => enumMember(Appearance, payload) ?? current);
  });
  return <ThemeManager appearance={appearance} {...props} />;
}
