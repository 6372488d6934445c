import { BridgeEventType } from '@quillon-core/bridge';
import { useState } from 'react';
import { useBridgeSubscription } from '../hooks/useBridgeSubscription';
import { Appearance } from '../utils/appearance';
import { enumMember } from '../utils/enumMember';
import { ThemeManager, type ThemeManagerProps } from './ThemeManager';

/** Starts with the given appearance, then follows that of the host. */
export function BridgeThemeManager({ appearance: initialAppearance, ...props }: ThemeManagerProps) {
  const [appearance, setAppearance] = useState(initialAppearance);
  useBridgeSubscription(BridgeEventType.SetTheme, (payload) => {
    setAppearance((current) => enumMember(Appearance, payload) ?? current);
  });
  return <ThemeManager appearance={appearance} {...props} />;
}
