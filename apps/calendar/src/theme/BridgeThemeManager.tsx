import { BridgeEventType } from '@quillon-core/bridge';
import { useLayoutEffect, useState } from 'react';
import { listenToHost } from '../hooks/useBridgeSubscription';
import { Appearance } from '../utils/appearance';
import { enumMember } from '../utils/enumMember';
import { ThemeManager, type ThemeManagerProps } from './ThemeManager';

/** Starts with the given appearance, then follows that of the host. */
export function BridgeThemeManager({ appearance: initialAppearance, ...props }: ThemeManagerProps) {
  const [appearance, setAppearance] = useState(initialAppearance);
  // A layout effect runs before "onAppLoaded" is sent, to which a host may respond at once.
  useLayoutEffect(
    () =>
      listenToHost(BridgeEventType.SetTheme, (payload) => {
        setAppearance((current) => enumMember(Appearance, payload) ?? current);
      }),
    [],
  );
  return <ThemeManager appearance={appearance} {...props} />;
}
