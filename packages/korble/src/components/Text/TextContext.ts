import { createContext } from 'react';

/** Tells components whether they are inside a `Text`. */
export const TextContext = createContext({ insideText: false });
