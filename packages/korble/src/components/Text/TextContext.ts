import { createContext } from 'react';

/** Tells components whether a `Text` stands around them. */
export const TextContext = createContext({ insideText: false });
