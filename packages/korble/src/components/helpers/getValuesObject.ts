/** Converts a group of tokens, such as a font, to CSS declarations. */
export const getValuesStyles = <Key extends string>(
  tokens: Readonly<Record<Key, { value: string }>>,
): Record<Key, string> =>
  Object.fromEntries(
    Object.entries<{ value: string }>(tokens).map(([key, token]) => [key, token.value]),
  ) as Record<Key, string>;
