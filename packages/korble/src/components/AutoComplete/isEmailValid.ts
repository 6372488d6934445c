/** A plain check of typed addresses: it wants an "@" and a last part of 2 to 10 characters. */
export const isEmailValid = (text?: string | null): boolean => /^\S+@\S+\.\S{2,10}$/.test(text ?? '');
