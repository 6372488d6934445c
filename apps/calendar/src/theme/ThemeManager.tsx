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

/** Renders its children with the given appearance, and UI kit components in the variant for the given viewport. */
export function ThemeManager({ appearance, viewport, children }: ThemeManagerProps) {
  // Not in an effect, because child components read the CSS variables during their first render.
  useState(() => setCssVariables(appearance));
  const appliedAppearance = useRef(appearance);
  // Runs before anything is measured or painted, so that no frame mixes two themes.
  useInsertionEffect(() => {
    if (appliedAppearance.current === appearance) return;
    appliedAppearance.current = appearance;
    setCssVariables(appearance);
  }, [appearance]);

  const value = useMemo(() => ({ appearance }), [appearance]);
  return (
    <ThemeManagerContext value={value}>
      <Responsive mode={viewport}>{children}</Responsive>
    </ThemeManagerContext>
  );
}
