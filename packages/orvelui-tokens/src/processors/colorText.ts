export interface Color {
  readonly red: number;
  readonly green: number;
  readonly blue: number;
  readonly opacity: number;
}

const RGBA = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)\s*(?:,\s*([\d.]+)\s*)?\)$/i;

/** Reads "#005FF9", "rgb(…)", "rgba(…)" and "transparent"; null for any other text. */
export const parseColor = (text: string): Color | null => {
  if (text === 'transparent') {
    return { red: 0, green: 0, blue: 0, opacity: 0 };
  }
  if (/^#[\da-f]{6}$/i.test(text)) {
    const channels = Number.parseInt(text.slice(1), 16);
    return { red: channels >> 16, green: (channels >> 8) & 255, blue: channels & 255, opacity: 1 };
  }
  const parts = RGBA.exec(text);
  return (
    parts && {
      red: Number(parts[1]),
      green: Number(parts[2]),
      blue: Number(parts[3]),
      opacity: Number(parts[4] ?? 1),
    }
  );
};

export const formatRgba = ({ red, green, blue }: Color, opacity: number) =>
  `rgba(${red}, ${green}, ${blue}, ${opacity})`;

/** Returns "#RRGGBB" in upper case, without the opacity. */
export const formatHex = ({ red, green, blue }: Color) =>
  `#${(0x1000000 + red * 0x10000 + green * 0x100 + blue).toString(16).slice(1).toUpperCase()}`;

const blend = (from: number, to: number, share: number) => Math.round(share * to + (1 - share) * from);

/** Mixes `added` into `base` by `weight` (0 to 1); the more opaque colour counts for more. */
export const mix = (base: Color, added: Color, weight: number): Color => {
  const scaled = 2 * weight - 1;
  const distance = added.opacity - base.opacity;
  const corrected = scaled * distance === -1 ? scaled : (scaled + distance) / (1 + scaled * distance);
  const share = (corrected + 1) / 2;
  return {
    red: blend(base.red, added.red, share),
    green: blend(base.green, added.green, share),
    blue: blend(base.blue, added.blue, share),
    opacity: weight * added.opacity + (1 - weight) * base.opacity,
  };
};
