/** Writes the module of every picture from its SVG file: `npx tsx packages/icons/scripts/makePictures.ts`. */
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import svgpath from 'svgpath';
import { fileTypes, sources } from './sources';

/**
 * Collects path data from two places, the Bootstrap icons listed in `sources` and the SVG files in
 * `drawings`, and writes one module per picture. Drawings come second, so one with the same
 * picture name replaces the Bootstrap version.
 */
const home = join(dirname(fileURLToPath(import.meta.url)), '..');
const drawings = join(home, 'drawings');
const bootstrapIcons = dirname(createRequire(import.meta.url).resolve('bootstrap-icons/package.json'));

/**
 * Turns "fill-rule" into "fillRule".
 */
const toCamelCase = (name: string) => name.replace(/[-:](\w)/g, (_, letter: string) => letter.toUpperCase());

/**
 * Reads only `path` elements and double-quoted attributes; other shapes are left out.
 */
const readPaths = (file: string) =>
  [...readFileSync(file, 'utf8').matchAll(/<path\s([^>]*)>/g)].map(([, attributes = '']) =>
    Object.fromEntries(
      [...attributes.matchAll(/([\w:-]+)="([^"]*)"/g)].map(([, name = '', value = '']) => [
        toCamelCase(name),
        value,
      ]),
    ),
  );

/**
 * Centres a 16-unit icon in the 20 units used for file types: (20 - 16) / 2 = 2.
 */
const moveRight = (distance: number) => (path: Record<string, string>) => ({
  ...path,
  d: svgpath(path.d ?? '')
    .translate(distance, 0)
    .round(3)
    .toString(),
});

function write(picture: string, paths: Record<string, string>[]) {
  const file = join(home, 'src', `${picture}.ts`);
  // "actions/outline/small/close" has four segments, so its import climbs three folders.
  const up = '../'.repeat(picture.split('/').length - 1);
  const width = picture.startsWith(fileTypes) ? 20 : 16;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(
    file,
    `// Made by scripts/makePictures.ts
import { outlines } from '${up}outlines';

export default outlines(${width}, ${JSON.stringify(paths)});
`,
  );
}

for (const [picture, name] of Object.entries(sources)) {
  const paths = readPaths(join(bootstrapIcons, 'icons', `${name}.svg`));
  write(picture, picture.startsWith(fileTypes) ? paths.map(moveRight(2)) : paths);
}

for (const file of readdirSync(drawings, { recursive: true, encoding: 'utf8' })) {
  if (file.endsWith('.svg')) write(file.slice(0, -'.svg'.length), readPaths(join(drawings, file)));
}

copyFileSync(join(bootstrapIcons, 'LICENSE'), join(home, 'src', 'LICENSE.bootstrap-icons'));
// Runs last, because the modules are written with unformatted JSON. A failing check makes the
// script throw.
execFileSync('npx', ['biome', 'check', '--write', join(home, 'src')], { stdio: 'inherit' });
