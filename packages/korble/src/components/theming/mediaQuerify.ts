import type { Viewport } from '@tarnwick/orvelui-tokens/viewports';
import { useSyncExternalStore } from 'react';
import type { KitTheme } from '../theme';
import { watchMedia } from '../utils/media';
import { type DeepRecord, processObjectValuesDeep } from '../utils/processObjectValuesDeep';
import type { ResponsiveMode } from './responsiveMode';
import type { ResolvedTheme } from './types';
import { makeStateFunctions } from './useStateFunctions';
import { getCurrentViewport } from './viewport';

/**
 * Resolved themes by context theme and viewport. All components must get the same object, because each theme object
 * gets its own style sheets.
 */
const resolvedThemes = new WeakMap<KitTheme, Map<Viewport, ResolvedTheme>>();

const isRecord = (value: unknown): value is DeepRecord => typeof value === 'object' && value !== null;

/** Returns `base` with the members of `over`. Works for single tokens and for groups such as fonts. */
const overlay = (base: unknown, over: unknown): unknown =>
  isRecord(base) && isRecord(over) ? { ...base, ...over } : base;

function resolveTheme(theme: KitTheme, viewport: Viewport, element: Element | undefined): ResolvedTheme {
  const density = (theme.breakpoints as Partial<Record<Viewport, { adaptiveValue: string }>>)[viewport]
    ?.adaptiveValue;

  const resolved = processObjectValuesDeep(theme, (token) => {
    if (isRecord(token) && token.auto && token.regular) {
      token.auto = overlay(token.regular, density && token[density]);
      token.compact = token.compact ? overlay(token.regular, token.compact) : token.regular;
    }
    return token;
  });
  // Not spread into a new object: with hundreds of tokens that would take twice as long and delay start-up.
  return Object.assign(resolved, makeStateFunctions(theme, element)) as unknown as ResolvedTheme;
}

const watchNothing = () => () => {};

interface MediaQuerifyOptions {
  responsive: ResponsiveMode;
  contextTheme: KitTheme;
  /** Where the state functions read custom properties, by default the body. Ignored once the theme is resolved. */
  element?: Element;
}

/** Resolves the context theme for a responsive mode. Only the mode "auto" follows the window's width. */
export function useMediaQuerifyTheme({
  responsive,
  contextTheme,
  element,
}: MediaQuerifyOptions): ResolvedTheme {
  const isAuto = responsive === 'auto';
  const viewport = useSyncExternalStore(isAuto ? watchMedia : watchNothing, () =>
    isAuto ? getCurrentViewport(contextTheme.breakpoints) : responsive,
  );

  let byViewport = resolvedThemes.get(contextTheme);
  if (!byViewport) {
    byViewport = new Map();
    resolvedThemes.set(contextTheme, byViewport);
  }
  let resolved = byViewport.get(viewport);
  if (!resolved) {
    resolved = resolveTheme(contextTheme, viewport, element);
    byViewport.set(viewport, resolved);
  }
  return resolved;
}
