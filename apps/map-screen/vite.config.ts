import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { defineConfig, loadEnv, type Plugin } from 'vite';

const here = (path: string): string => fileURLToPath(new URL(path, import.meta.url));

/** Returns the digest of the installed geospatial library, which is served at the default URL. */
function digestGeoLibrary(): string {
  const packageFile = createRequire(import.meta.url).resolve('@turf/turf/package.json');
  const file = readFileSync(packageFile.replace(/package\.json$/, 'turf.min.js'));
  return `sha384-${createHash('sha384').update(file).digest('base64')}`;
}

/** Returns the digest from the environment, or by default that of the installed library. */
function readGeoLibraryDigest(mode: string): string {
  const digest = loadEnv(mode, here('.')).VITE_GEO_LIBRARY_DIGEST || digestGeoLibrary();
  // Browsers ignore a malformed digest and run the file unchecked.
  if (!/^sha(256|384|512)-[\w+/]+=*$/.test(digest)) {
    throw new Error(`VITE_GEO_LIBRARY_DIGEST is no digest like "sha384-…": ${digest}`);
  }
  return digest;
}

/** Adds `load()` after the bundle's wrapper: the native side reads the value of the script's last statement. */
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
