import { Responsive } from '@quillon/korble';
import { type ReactNode, useInsertionEffect, useMemo, useRef, useState } from 'react';
import type { Appearance } from '../utils/appearance';
import { setCssVariables } from './setCssVariables';
import { ThemeManagerContext } from './ThemeManagerContext';

export interface ThemeManagerProps {
  appearance: Appearance;
  viewport: 'touch' | 'desktopS';
  children: ReactNode;
}

/** Draws its subtree in an appearance, and kit components in the variant of a viewport. */
export function ThemeManager({ appearance, viewport, children }: ThemeManagerProps) {
  // Not in an effect: components below read the properties while they are drawn for the first time.
  useState(() => setCssVariables(appearance));
  const written = useRef(appearance);
  // Before anything is measured or painted: no frame mixes two themes.
  useInsertionEffect(() => {
    if (written.current === appearance) return;
    written.current = appearance;
    setCssVariables(appearance);
  }, [appearance]);

  const value = useMemo(() => ({ appearance }), [appearance]);
  return (
    <ThemeManagerContext value={value}>
      <Responsive mode={viewport}>{children}</Responsive>
    </ThemeManagerContext>
  );
}
