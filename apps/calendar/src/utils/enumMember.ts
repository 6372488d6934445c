/** The value when it is a member of the enumeration, else nothing. */
export const enumMember = <T extends string>(
  enumeration: Readonly<Record<string, T>>,
  value: unknown,
): T | undefined => Object.values(enumeration).find((member) => member === value);
