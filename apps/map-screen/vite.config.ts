import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { defineConfig, loadEnv, type Plugin } from 'vite';

const here = (path: string): string => fileURLToPath(new URL(path, import.meta.url));

/** Of the installed geospatial library, which the default address serves. */
function digestGeoLibrary(): string {
  const packageFile = createRequire(import.meta.url).resolve('@turf/turf/package.json');
  const file = readFileSync(packageFile.replace(/package\.json$/, 'turf.min.js'));
  return `sha384-${createHash('sha384').update(file).digest('base64')}`;
}

/** What the settings ask for, else the digest of the default file. */
function readGeoLibraryDigest(mode: string): string {
  const digest = loadEnv(mode, here('.')).VITE_GEO_LIBRARY_DIGEST || digestGeoLibrary();
  // A browser that cannot read the digest runs the file unchecked.
  if (!/^sha(256|384|512)-[\w+/]+=*$/.test(digest)) {
    throw new Error(`VITE_GEO_LIBRARY_DIGEST is no digest like "sha384-…": ${digest}`);
  }
  return digest;
}

/** The native side reads the value of the script's last statement, which the bundle's wrapper would swallow. */
function endWithLoad(): Plugin {
  return {
    name: 'end-with-load',
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        for (const output of Object.values(bundle)) {
          if (output.type === 'chunk') output.code = `${output.code.trimEnd()}\nload();\n`;
        }
      },
    },
  };
}

export default defineConfig(({ mode }) => ({
  root: here('.'),
  plugins: [endWithLoad()],
  define: {
    'import.meta.env.VITE_GEO_LIBRARY_DIGEST': JSON.stringify(readGeoLibraryDigest(mode)),
  },
  build: {
    target: ['chrome87', 'ios14.5'],
    outDir: here('../../dist/map-screen'),
    emptyOutDir: true,
    modulePreload: false,
    rolldownOptions: {
      input: here('src/main.ts'),
      output: { format: 'iife', entryFileNames: 'map-controller.js' },
    },
  },
}));
