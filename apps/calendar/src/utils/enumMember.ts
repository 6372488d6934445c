/** Returns the value if it is a member of the enum, otherwise undefined. */
export const enumMember = <T extends string>(
  enumeration: Readonly<Record<string, T>>,
  value: unknown,
): T | undefined => Object.values(enumeration).find((member) => member === value);
