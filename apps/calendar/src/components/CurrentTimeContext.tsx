import { createContext, type ReactNode, useContext } from 'react';
import { useCurrentTime } from '../utils/useCurrentTime';

/** Without a provider: the time at which the page was loaded. */
const CurrentTimeContext = createContext(new Date());

export const useCurrentTimeContext = () => useContext(CurrentTimeContext);

/** Provides the current time to a subtree and updates it every full minute. */
export const CurrentTimeProvider = ({ children }: { children: ReactNode }) => (
  <CurrentTimeContext value={useCurrentTime()}>{children}</CurrentTimeContext>
);
