/** A simple check of typed addresses: requires an "@" and a top-level domain of 2 to 10 characters. */
export const isEmailValid = (text?: string | null): boolean => /^\S+@\S+\.\S{2,10}$/.test(text ?? '');
