import { formatRgba, parseColor } from '@tarnwick/orvelui-tokens/processors/colorText';

interface GradientOptions {
  colorFaded: string;
  /** Opacity at the right end. */
  toneValueX2: number;
  /** Opacity at the left end. */
  toneValueX4: number;
}

function fade(text: string, tone: number): string {
  const color = parseColor(text);
  return color ? formatRgba(color, Math.min(1, color.opacity * tone)) : text;
}

/** A diagonal gradient in faint shades of one colour. */
export const createGradient = ({ colorFaded, toneValueX2, toneValueX4 }: GradientOptions): string =>
  `linear-gradient(98deg, ${fade(colorFaded, toneValueX4)} 0%, ${fade(colorFaded, toneValueX2)} 100%)`;
