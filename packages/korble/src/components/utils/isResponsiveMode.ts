import { type Viewport, viewports } from '@tarnwick/orvelui-tokens/viewports';

export const isResponsiveMode = (value: unknown): value is Viewport =>
  (viewports as readonly unknown[]).includes(value);
