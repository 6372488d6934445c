import { createContext, type ReactNode, useState } from 'react';
import { GridWeekDndState } from './GridWeekDndState';

const GridWeekDndContext = createContext(new GridWeekDndState());

/** The context of the grid's drag state. Grids without a provider share one state. */
export const getGridWeekDndContext = () => GridWeekDndContext;

/** Provides a separate drag state to the grid inside it. */
export function GridWeekDndProvider({ children }: { children: ReactNode }) {
  const [state] = useState(() => new GridWeekDndState());
  return <GridWeekDndContext value={state}>{children}</GridWeekDndContext>;
}
