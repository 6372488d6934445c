/** People type addresses in any letter case. */
export const isSameEmail = (email: string, other: string): boolean =>
  email.toLowerCase() === other.toLowerCase();
