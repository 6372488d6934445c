import { allowSending } from '@quillon-core/bridge';
import { useEffect } from 'react';

/** The root component. From its first mount on the host hears everything, what has waited included. */
export function Touch() {
  useEffect(() => allowSending('onAppLoaded'), []);
  return <p>Календарь</p>;
}
