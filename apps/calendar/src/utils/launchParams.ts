import { isEqual } from 'es-toolkit';
import { Appearance } from './appearance';

/**
 * What a launch says of the host and the person; the other parameters of an address name a page. The messenger's session
 * id stays out: its host hands out a new one.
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
const isOfLaunch = (param: string) => LAUNCH_PARAMS.includes(getName(param));

/** As they stand in an address: "source=konvo". */
let launch: readonly string[] = [];

/**
 * Routing changes and drops launch parameters, and a page that is loaded anew there would take itself for another kind
 * of page. So they are put back into the address of a history entry that was marked with them.
 */
export function restoreLaunchParams(): void {
  const { history, location } = window;
  const address = new URL(location.href);
  const params = address.search.slice(1).split('&').filter(Boolean);
  const marked: unknown = history.state?.launch;
  const isMarked = Array.isArray(marked);
  launch = isMarked ? marked : params.filter(isOfLaunch);
  if (!isMarked) return;
  // The event page goes back by who has opened it: the host, or the client itself.
  const opener: unknown = history.state.opener ?? address.searchParams.get('source');
  address.search = [...params.filter((param) => !isOfLaunch(param)), ...launch].join('&');
  history.replaceState({ ...history.state, opener }, '', address);
}

/**
 * Marks each history entry with the launch parameters and the appearance in force: the page's first script looks there for
 * a dark one. Gives back what ends it.
 */
export function keepLaunchParams(appearance: Appearance): () => void {
  const others = launch.filter((param) => getName(param) !== 'theme');
  launch = appearance === Appearance.LIGHT ? others : [...others, `theme=${appearance}`];
  const mark = () => {
    // iOS allows a hundred history calls in half a minute.
    if (isEqual(window.history.state?.launch, launch)) return;
    // Past the router, which would draw the page anew.
    History.prototype.replaceState.call(window.history, { ...window.history.state, launch }, '');
  };
  mark();
  // The first two come from the router.
  const moves = ['pushState', 'replaceState', 'popstate'];
  for (const move of moves) window.addEventListener(move, mark);
  return () => {
    for (const move of moves) window.removeEventListener(move, mark);
  };
}
