import { createContext } from 'react';

/** The id to set on the title of the surrounding dialog, which refers to it with `aria-labelledby`. */
export const DialogTitleContext = createContext<string | undefined>(undefined);
