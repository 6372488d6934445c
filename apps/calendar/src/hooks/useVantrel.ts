import { createContext, useContext } from 'react';
import type { PageLogger } from '../common/logger/Logger';

export const VantrelContext = createContext<PageLogger | null>(null);

/** Provides the logger service to all components. */
export const VantrelProvider = VantrelContext.Provider;

/** The logger service: counters, the text log and the page counter. */
export function useVantrel(): PageLogger {
  const loggerService = useContext(VantrelContext);
  if (!loggerService) throw new Error('Logger service not initialized');
  return loggerService;
}
