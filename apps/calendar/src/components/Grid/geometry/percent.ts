import type Fraction from 'fraction.js';

/** Rounds the number that is really there: 1.005 lies below the half and gives 1. */
export const fixed = (value: number, fractionDigits = 2): number => Number(value.toFixed(fractionDigits));

export const floatToPercent = (part: Fraction): number => fixed(part.valueOf() * 100);

export const percentToString = (percent: number): string => `${percent}%`;
