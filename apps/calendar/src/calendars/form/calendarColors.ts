/** The colours in the calendar form, with their names for screen readers. One colour occurs twice. */
const NAMED_COLORS: readonly [color: string, name: string][] = [
  ['#FFEF9D', 'Светло-жёлтый'],
  ['#FFD965', 'Жёлтый'],
  ['#FE9898', 'Светло-красный'],
  ['#FFB181', 'Оранжевый'],
  ['#F77272', 'Красный'],
  ['#FE9898', 'Светло-красный'],
  ['#FFBFDC', 'Розовый'],
  ['#FFCDE4', 'Светло-розовый'],
  ['#F4B8FF', 'Сиреневый'],
  ['#7B9AFF', 'Синий'],
  ['#B5B3FB', 'Лавандовый'],
  ['#98B1FF', 'Светло-синий'],
  ['#CEE1FF', 'Бледно-голубой'],
  ['#97D8FE', 'Голубой'],
  ['#9EDBFF', 'Светло-голубой'],
  ['#7BEADB', 'Бирюзовый'],
  ['#BCFFFF', 'Светло-бирюзовый'],
  ['#CCFAEB', 'Бледно-мятный'],
  ['#97F3D4', 'Мятный'],
  ['#86DE8C', 'Зелёный'],
  ['#E7FBC9', 'Бледно-салатовый'],
  ['#CAF28E', 'Салатовый'],
  ['#C9D18F', 'Оливковый'],
  ['#EAF277', 'Лимонный'],
  ['#8C9FB6', 'Серо-синий'],
  ['#7F83AD', 'Серо-фиолетовый'],
  ['#788D8A', 'Серо-зелёный'],
  ['#B3C1CA', 'Светло-серый'],
  ['#A09698', 'Серо-розовый'],
  ['#949494', 'Серый'],
];

/**
 * Keeps the order and the repeated colour: '#FE9898' is at indexes 2 and 5. A search by value
 * finds only index 2, so a position can't always be recovered from a colour.
 */
export const CALENDAR_COLORS: readonly string[] = NAMED_COLORS.map(([color]) => color);

/**
 * The repeated colour becomes a single key. Nothing is lost, because both of its entries have the
 * same name. Keys are case-sensitive: '#ffef9d' finds nothing.
 */
export const COLOR_NAMES: ReadonlyMap<string, string> = new Map(NAMED_COLORS);

/**
 * Equals the first entry of the list, so a form with this default matches index 0 of
 * CALENDAR_COLORS.
 */
export const DEFAULT_ACTIVE_COLOR = '#FFEF9D';
