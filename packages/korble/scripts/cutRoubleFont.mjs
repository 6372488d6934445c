// Cuts the rouble sign out of the family Inter and writes it, as a data address, beside the component that shows it.
// Run it from anywhere: node packages/korble/scripts/cutRoubleFont.mjs
import { copyFile, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';

const { resolve } = createRequire(import.meta.url);
const folder = new URL('../src/components/Rouble/', import.meta.url);

const source = await readFile(resolve('@fontsource/inter/files/inter-latin-ext-400-normal.woff'));
const font = await subsetFont(source, '₽', { targetFormat: 'woff' });

await writeFile(
  new URL('roubleFont.ts', folder),
  `// Written by scripts/cutRoubleFont.mjs. The font's licence lies beside this file.
export const roubleFont =
  'data:font/woff;base64,${font.toString('base64')}';
`,
);
await copyFile(resolve('@fontsource/inter/LICENSE'), new URL('roubleFont.LICENSE', folder));
