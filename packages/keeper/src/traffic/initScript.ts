import { pageDocument } from '../platform/page';
import { system } from '../timing/system';
import { getHostTag } from './getHostTag';

const DELAY = 60000;

const countScripts = (): void => {
  const scripts = [...(pageDocument.scripts ?? [])].reverse();
  if (scripts.length === 0) return;
  const group = system.group('mc-srp', 0, true);
  for (const script of scripts) {
    if (script.src && !script.hasAttribute('crossorigin')) group.add(getHostTag(script.src), 0, 1);
  }
  group.stop(1);
};

/** After a minute, counts the scripts without a `crossorigin` attribute, because browsers hide their errors. */
export const initScript = (): void => {
  setTimeout(countScripts, DELAY);
};
