import { isEqual } from 'es-toolkit';
import { Appearance } from './appearance';

/**
 * The URL parameters that describe the host and the user; all others belong to a page. Excludes the messenger's session
 * id, because the messenger provides a new one.
 */
const LAUNCH_PARAMS = [
  'source',
  'sourceModule',
  'theme',
  'mp',
  'email',
  'orvel_teams_calls',
  'skip_tutorial',
];

const getName = (param: string) => param.split('=', 1)[0]!;
const isLaunchParam = (param: string) => LAUNCH_PARAMS.includes(getName(param));

/** The current launch parameters, written as in a URL: "source=konvo". */
let launch: readonly string[] = [];

/** The current theme of the page, which can differ from that in the URL. */
export const getTheme = (): Appearance =>
  launch.includes(`theme=${Appearance.DARK}`) ? Appearance.DARK : Appearance.LIGHT;

/**
 * Puts the launch parameters that are stored in the current history entry back into the URL. Navigation changes and
 * drops them there, so a reloaded client would otherwise start with the wrong ones.
 */
export function restoreLaunchParams(): void {
  const { history, location } = window;
  const address = new URL(location.href);
  const params = address.search.slice(1).split('&').filter(Boolean);
  const marked: unknown = history.state?.launch;
  const hasStoredParams = Array.isArray(marked);
  launch = hasStoredParams ? marked : params.filter(isLaunchParam);
  if (!hasStoredParams) return;
  // How the event page goes back depends on who has opened it: the host, or the client itself.
  const opener: unknown = history.state.opener ?? address.searchParams.get('source');
  address.search = [...params.filter((param) => !isLaunchParam(param)), ...launch].join('&');
  history.replaceState({ ...history.state, opener }, '', address);
}

/**
 * Stores the launch parameters and the current theme in every history entry, where a script in `index.html` checks for
 * the dark theme. Returns the function that stops this.
 */
export function keepLaunchParams(appearance: Appearance): () => void {
  const others = launch.filter((param) => getName(param) !== 'theme');
  launch = appearance === Appearance.LIGHT ? others : [...others, `theme=${appearance}`];
  const mark = () => {
    // iOS allows only 100 history calls in 30 seconds.
    if (isEqual(window.history.state?.launch, launch)) return;
    // Bypasses the router, which would render the page again.
    History.prototype.replaceState.call(window.history, { ...window.history.state, launch }, '');
  };
  mark();
  // The router dispatches the first two events.
  const moves = ['pushState', 'replaceState', 'popstate'];
  for (const move of moves) window.addEventListener(move, mark);
  return () => {
    for (const move of moves) window.removeEventListener(move, mark);
  };
}
