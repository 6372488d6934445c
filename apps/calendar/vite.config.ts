import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import legacy from '@vitejs/plugin-legacy';
import react from '@vitejs/plugin-react';
import { defaultClientConditions, defineConfig, type Plugin } from 'vite';

function gitBranch(): string {
  try {
    return execFileSync('git', ['rev-parse', '--abbrev-ref', 'HEAD'], { encoding: 'utf8' }).trim();
  } catch {
    return 'HEAD';
  }
}

/** Values that identify the build, in the bundle and in the asset manifest. */
function createBuildValues(now = new Date()) {
  const version = now.toISOString().replace(/\D/g, '').slice(0, 12);
  const buildTime = now.getTime();
  return { version, buildTime, build: `Vellum@${version}-touch-${buildTime}` };
}

/** Placeholder for the CSP nonce in the page. The web server fills in its request id. */
const NONCE = 'REQUEST_ID';

/** Replaces the nonce placeholder with a server-side include of the request id, which the server's CSP contains too. */
function nonceInclude(): Plugin {
  return {
    name: 'nonce-include',
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        const page = bundle['index.html'];
        if (page?.type !== 'asset') return;
        page.source = String(page.source).replaceAll(NONCE, "<!--#echo var='request_id' -->");
      },
    },
  };
}

/**
 * Preloads the entry script and its imports. Otherwise the entry script would be requested only after the module loader
 * has loaded, and its imports only after the entry script.
 */
function preloadFirstScripts(): Plugin {
  return {
    name: 'preload-first-scripts',
    transformIndexHtml: {
      order: 'post',
      handler(_html, { chunk }) {
        const scripts = chunk ? [chunk.fileName, ...chunk.imports] : [];
        return scripts.map((fileName) => ({
          tag: 'link',
          attrs: { rel: 'preload', as: 'script', href: `/${fileName}`, nonce: NONCE },
          injectTo: 'head-prepend',
        }));
      },
    },
  };
}

/** Open pages compare their own build with `/asset-manifest.json` and reload when it differs. */
function assetManifest({ build, buildTime }: ReturnType<typeof createBuildValues>): Plugin {
  return {
    name: 'asset-manifest',
    configureServer({ middlewares }) {
      middlewares.use('/asset-manifest.json', (_request, response) => {
        response.setHeader('content-type', 'application/json');
        response.end(JSON.stringify({ build, buildTime, files: {}, entrypoints: [] }));
      });
    },
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        const outputs = Object.values(bundle);
        const files = Object.fromEntries(
          outputs.map((output) => [
            output.type === 'chunk' ? output.name : output.fileName,
            `/${output.fileName}`,
          ]),
        );
        const entrypoints = outputs.flatMap((output) =>
          output.type === 'chunk' && output.isEntry ? [output.fileName] : [],
        );
        this.emitFile({
          type: 'asset',
          fileName: 'asset-manifest.json',
          source: JSON.stringify({ build, buildTime, files, entrypoints }, null, 2),
        });
      },
    },
  };
}

const buildValues = createBuildValues();

export default defineConfig({
  root: fileURLToPath(new URL('.', import.meta.url)),
  plugins: [
    react(),
    preloadFirstScripts(),
    nonceInclude(),
    assetManifest(buildValues),
    // Classic scripts instead of modules: browsers cache compiled code between visits only for classic scripts, and
    // a phone opens the client in a new process each time.
    legacy({
      renderModernChunks: false,
      targets: 'chrome >= 87, ios_saf >= 14.5',
      // Used by the client or its libraries, but missing in the oldest supported web views.
      polyfills: ['es.array.at', 'es.object.has-own'],
    }),
  ],
  // Selects the ES2015 build of RxJS.
  resolve: { conditions: ['es2015', ...defaultClientConditions] },
  define: {
    'import.meta.env.VITE_VERSION': JSON.stringify(buildValues.version),
    'import.meta.env.VITE_PROJECT_BUILD': JSON.stringify(buildValues.build),
    'import.meta.env.VITE_PROJECT_BUILD_TIME': JSON.stringify(String(buildValues.buildTime)),
    'import.meta.env.VITE_PROJECT': JSON.stringify('touch'),
    'import.meta.env.VITE_CURRENT_GIT_BRANCH': JSON.stringify(gitBranch()),
  },
  html: { cspNonce: NONCE },
  build: {
    outDir: fileURLToPath(new URL('../../dist/calendar', import.meta.url)),
    emptyOutDir: true,
    assetsDir: 'static',
    // The legacy plugin's default is only Chrome 61, which leaves out the prefixes that iPhones need.
    cssTarget: ['chrome61', 'ios14.5'],
    // The first screen is a single chunk and needs all of its code. `npm run bench` prints its compressed size.
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // The web server provides the fonts.
      external: [/^\/static\/fonts\//],
      checks: { bundlerTimings: false },
      // Nearly all functions of the entry chunk run at startup, so the browser should compile them all while it
      // downloads the chunk, not one by one on their first call.
      output: { postBanner: ({ isEntry }) => (isEntry ? '//# allFunctionsCalledOnLoad' : '') },
    },
  },
});
