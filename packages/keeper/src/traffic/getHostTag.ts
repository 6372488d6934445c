/*
 * Maps a URL to a short tag by trying a list of rules in order. The matchers are built from the
 * settings once, when the module loads; only the page's own host is read on each call. A URL that
 * no rule matches gets 'unk'.
 */
import { pageLocation } from '../platform/page';
import { settings } from '../settings';

const { legacyStaticSegment, staticDomain, avatarDomain, mainDomain, pageCounterHost } = settings;

const contains = (text: string, before = '', after = '') => {
  const part = `${before}${text}${after}`;
  // An empty setting must match nothing: with only '//' left to look for, every absolute URL would
  // match.
  return (url: string): boolean => text !== '' && url.includes(part);
};

const containsWord =
  (text: string) =>
  (url: string): boolean => {
    for (let at = url.indexOf(text); text !== '' && at >= 0; at = url.indexOf(text, at + 1)) {
      // The domain must not continue a longer word: 'mail.quillon.example' matches,
      // 'notquillon.example' doesn't. At the start of the URL, `charAt(-1)` is empty, which also
      // counts as a boundary.
      if (!/\w/.test(url.charAt(at - 1))) return true;
    }
    return false;
  };

/** The first rule that matches a URL determines its tag. */
const rules: readonly [tag: string, matches: (url: string) => boolean][] = [
  ['portal', (url) => url.includes('/ph/') || url.includes('/ag/')],
  ['lustrin', contains(legacyStaticSegment, '/', '/')],
  ['pkgs', contains('/pkgs/')],
  ['imgs', contains(staticDomain, '.', '/')],
  ['glimmet', contains(avatarDomain, '.', '/')],
  ['quillon', containsWord(mainDomain)],
  ['zelq', contains(pageCounterHost, '//')],
  ['analyt', contains('analytics')],
  ['host', (url) => contains(pageLocation.host ?? '', '//', '/')(url)],
];

/** Short name of the service that a URL belongs to. */
export const getHostTag = (url: string): string => rules.find(([, matches]) => matches(url))?.[0] ?? 'unk';
