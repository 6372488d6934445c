import type { Viewport } from '@tarnwick/orvelui-tokens/viewports';
import type { ResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides, StyleBlock } from '../theming/styleTypes';
import type { ThemeBreakpoints } from '../theming/types';
import { getViewportQueries } from '../theming/viewport';
import { matchesMedia } from '../utils/media';

interface ThemeWithBreakpoints {
  readonly breakpoints: ThemeBreakpoints;
}

type ViewportStyles = Partial<Record<Viewport, StyleBlock>>;

/** Whether a component renders its touch variant. */
export function isTouch(responsive: ResponsiveMode, theme: ThemeWithBreakpoints): boolean {
  if (responsive === 'touch') return true;
  if (responsive === 'desktopS') return false;
  const query = getViewportQueries(theme.breakpoints).find(({ viewport }) => viewport === 'touch')?.query;
  return Boolean(query && matchesMedia(query));
}

const isNested = (key: string, value: unknown): value is StyleBlock =>
  key !== 'fallbacks' && typeof value === 'object' && value !== null;

/** Returns the rules of the class key "auto": those of each viewport, wrapped in its media query. */
export function createWrapperAuto(viewportStyles: ViewportStyles, theme: ThemeWithBreakpoints): StyleBlock {
  const auto: Record<string, Record<string, unknown>> = {};
  for (const { viewport, query } of getViewportQueries(theme.breakpoints)) {
    const styles = viewportStyles[viewport];
    if (!styles || !query) continue;
    const media = `@media ${query}`;
    const own: Record<string, unknown> = {};
    auto[media] = own;
    for (const [key, value] of Object.entries(styles)) {
      if (isNested(key, value)) auto[key] = { ...auto[key], [media]: value };
      else own[key] = value;
    }
  }
  return auto as unknown as StyleBlock;
}

/**
 * Creates class keys for viewport-specific styles. The key of a viewport always applies its rules, "auto" only if the
 * window's width belongs to that viewport. The component sets the class with `createViewportClasses`.
 */
export const createViewportStyles = <Styles extends ViewportStyles>(
  viewportStyles: Styles,
  theme: ThemeWithBreakpoints,
): Record<Extract<keyof Styles, string> | 'auto', StyleBlock> =>
  ({ ...viewportStyles, auto: createWrapperAuto(viewportStyles, theme) }) as Record<
    Extract<keyof Styles, string> | 'auto',
    StyleBlock
  >;

/** The class of the responsive mode, if the component has rules for it. */
export const createViewportClasses = ({
  classes,
  responsive,
}: {
  classes: ClassOverrides;
  responsive: ResponsiveMode;
}): string => classes[responsive] ?? '';
