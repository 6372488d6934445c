// Part of `npm run check`: refuses imports against the order of rooms that ARCHITECTURE.md shows.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

/** The rooms of the calendar client. Each imports from itself and from the rows above its own. */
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
const getRoom = (path: string) => relative(source, path).split(/[\\/.]/)[0] ?? '';
const getRow = (room: string) => ROWS.findIndex((row) => row.includes(room));

let failures = 0;
for (const entry of readdirSync(source, { recursive: true, encoding: 'utf8' })) {
  const file = join(source, entry);
  const room = getRoom(file);
  // Test support serves all rooms.
  if (!/\.tsx?$/.test(entry) || room === 'testing') continue;
  for (const [, fixed, later] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
    const target = getRoom(join(dirname(file), fixed ?? later ?? ''));
    if (target === room || target === '' || (target === 'testing' && /\.test\.tsx?$/.test(entry))) continue;
    if (getRow(target) < getRow(room) && getRow(target) >= 0) continue;
    failures += 1;
    console.error(
      `apps/calendar/src/${entry}: "${room}" may not import from "${target}" (${fixed ?? later})`,
    );
  }
}
if (failures) process.exit(1);
