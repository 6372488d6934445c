// Part of `npm run check`: reports imports that break the order of layers in ARCHITECTURE.md.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

/** The layers of the calendar client. Each may import from itself and from the rows above its own. */
const ROWS = [
  ['utils'],
  ['settings'],
  ['helpers'],
  ['common'],
  ['services'],
  ['formStore'],
  ['user'],
  ['hooks'],
  ['theme'],
  ['components'],
  ['events', 'calendars'],
  ['touch'],
];
const IMPORT = /(?:from|import) '(\.[^']+)'|import\('(\.[^']+)'\)/g;

const source = join(dirname(fileURLToPath(import.meta.url)), '../apps/calendar/src');
const getLayer = (path: string) => relative(source, path).split(/[\\/.]/)[0] ?? '';
const getRow = (layer: string) => ROWS.findIndex((row) => row.includes(layer));

let failures = 0;
for (const entry of readdirSync(source, { recursive: true, encoding: 'utf8' })) {
  const file = join(source, entry);
  const layer = getLayer(file);
  // `testing` supports the tests of all layers.
  if (!/\.tsx?$/.test(entry) || layer === 'testing') continue;
  for (const [, staticImport, dynamicImport] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
    const path = staticImport ?? dynamicImport ?? '';
    const target = getLayer(join(dirname(file), path));
    if (target === layer || target === '' || (target === 'testing' && /\.test\.tsx?$/.test(entry))) continue;
    if (getRow(target) < getRow(layer) && getRow(target) >= 0) continue;
    failures += 1;
    console.error(`apps/calendar/src/${entry}: "${layer}" may not import from "${target}" (${path})`);
  }
}
if (failures) process.exit(1);
