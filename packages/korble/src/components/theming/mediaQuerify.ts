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
 * Resolved themes by context theme and viewport. Components must all get the same object: the style engine
 * writes a sheet for each.
 */
const resolvedThemes = new WeakMap<KitTheme, Map<Viewport, ResolvedTheme>>();

const isRecord = (value: unknown): value is DeepRecord => typeof value === 'object' && value !== null;

/** Lays the members of `over` over `base`: tokens and font groups alike are replaced member by member. */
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
  // Start-up waits for this: spreading hundreds of tokens into yet another record would double the time.
  return Object.assign(resolved, makeStateFunctions(theme, element)) as unknown as ResolvedTheme;
}

const watchNothing = () => () => {};

interface MediaQuerifyOptions {
  responsive: ResponsiveMode;
  contextTheme: KitTheme;
  /** The element whose custom properties the state functions read; the document body by default. */
  element?: Element;
}

/** The context theme as a component sees it in a responsive mode. Only mode "auto" watches the window. */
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
