const PROTOCOLS: readonly [RegExp, string][] = [
  [/^http\/1(\.|$)/i, 'h1'],
  [/^h2/i, 'h2'],
  [/^h3/i, 'h3'],
];

const ENDINGS: readonly [RegExp, string][] = [
  [/\.js(\?|$)/i, 'js'],
  [/\.css(\?|$)/i, 'css'],
  [/\.(png|gif|jpe?g)(\?|$)/i, 'img'],
  [/\.svg(\?|$)/i, 'svg'],
  [/\.woff\d(\?|$)/i, 'font'],
];

const INITIATORS = new Map([
  ['navigation', 'html'],
  ['script', 'js'],
  ['css', 'css'],
  ['img', 'img'],
  ['svg', 'svg'],
  ['fetch', 'xhr'],
  ['xmlhttprequest', 'xhr'],
  ['iframe', 'iframe'],
  ['subdocument', 'iframe'],
]);

const findMatch = (rules: readonly [RegExp, string][], text: string): string | undefined =>
  rules.find(([pattern]) => pattern.test(text))?.[1];

export const getProtocol = (nextHopProtocol = ''): string => findMatch(PROTOCOLS, nextHopProtocol) ?? 'unk';

/** Type of a resource. The URL is checked first, because it is more reliable than the initiator. */
export const getResourceType = ({ name, initiatorType }: PerformanceResourceTiming): string =>
  findMatch(ENDINGS, name ?? '') ?? INITIATORS.get(initiatorType) ?? 'unk';

/** Types that are usually compressed. If their transfer size exceeds the decoded size, the sizes can't be trusted. */
const COMPRESSED = ['html', 'js', 'css', 'svg'];

/** Whether the sizes of an entry can be trusted. */
export const isMeasurable = (entry: PerformanceResourceTiming, type: string): boolean => {
  const { name, initiatorType, encodedBodySize, decodedBodySize, transferSize } = entry;
  if (!encodedBodySize || !initiatorType || !name) return false;
  return !(transferSize > decodedBodySize && COMPRESSED.includes(type));
};
