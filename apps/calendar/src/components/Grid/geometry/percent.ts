import type Fraction from 'fraction.js';

/** Rounds the stored binary value: 1.005 is stored as slightly less and becomes 1. */
export const fixed = (value: number, fractionDigits = 2): number => Number(value.toFixed(fractionDigits));

export const floatToPercent = (part: Fraction): number => fixed(part.valueOf() * 100);

export const percentToString = (percent: number): string => `${percent}%`;
