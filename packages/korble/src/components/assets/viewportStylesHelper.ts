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

/** Whether a component takes its touch form. */
export function isTouch(responsive: ResponsiveMode, theme: ThemeWithBreakpoints): boolean {
  if (responsive === 'touch') return true;
  if (responsive === 'desktopS') return false;
  const query = getViewportQueries(theme.breakpoints).find(({ viewport }) => viewport === 'touch')?.query;
  return Boolean(query && matchesMedia(query));
}

const isNested = (key: string, value: unknown): value is StyleBlock =>
  key !== 'fallbacks' && typeof value === 'object' && value !== null;

/** The rules of class key "auto": those of each viewport, inside the media query of its widths. */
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
 * Class keys for a component's looks by viewport: the viewport's own key applies its rules always, "auto" only in
 * windows of that viewport's widths. The component adds `createViewportClasses` to its root.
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
