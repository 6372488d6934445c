import { createContext } from 'react';

/** The id by which the dialog around finds its title. */
export const DialogTitleContext = createContext<string | undefined>(undefined);
