import type { StateFunctions } from '@tarnwick/orvelui-tokens/processors/stateFunctions';
import type { Breakpoint } from '@tarnwick/orvelui-tokens/types';
import type { Viewport } from '@tarnwick/orvelui-tokens/viewports';
import type { KitTheme } from '../theme';

export type ThemeBreakpoints = Partial<Record<Viewport, Breakpoint>>;

/** After resolution an adaptive token has all three members, each complete. */
type Resolved<Token> = Token extends { auto: unknown; regular: infer Regular }
  ? { auto: Regular; regular: Regular; compact: Regular }
  : Token;

/**
 * The theme that style functions receive: the context theme with its adaptive tokens resolved for one viewport, and the
 * colour-state functions.
 */
export type ResolvedTheme = {
  readonly [Token in keyof KitTheme]: Resolved<KitTheme[Token]>;
} & StateFunctions;
