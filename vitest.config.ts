import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findChromium } from './scripts/chromium.mjs';
import { timezoneId } from './scripts/testZone.mjs';

const BROWSER_DEPENDENCIES = [
  '@apollo/client/cache',
  '@apollo/client/core',
  '@apollo/client/errors',
  '@apollo/client/link',
  '@apollo/client/link/error',
  '@apollo/client/react',
  '@apollo/client/utilities',
  '@firebase/app',
  '@firebase/messaging',
  '@sentry/browser',
  'axios',
  'clsx',
  'date-fns',
  'date-fns/locale',
  'date-fns-tz',
  'dompurify',
  'es-toolkit',
  'fraction.js',
  'graphql',
  'libphonenumber-js',
  'react-dom',
  'react-dom/client',
  'react-redux',
  'redux',
  'redux-observable',
  'rxjs',
  'vitest-browser-react',
  'wouter',
];

const browserTests = ['**/*.browser.test.{ts,tsx}'];

export default defineConfig({
  test: {
    // What fails stands out.
    silent: 'passed-only',
    // Like all limits here, it only ends what hangs: a busy machine takes its time.
    browser: { connectTimeout: 300_000 },
    projects: [
      {
        test: {
          name: 'unit',
          environment: 'node',
          include: ['{apps,packages,stand-ins,scripts}/**/*.test.ts'],
          exclude: ['**/node_modules/**', '**/dist/**', ...browserTests],
          setupFiles: ['scripts/prepareTests.ts'],
          // Tests that import modules anew wait for their first compilation, which takes seconds on a busy machine.
          testTimeout: 20_000,
        },
      },
      {
        plugins: [react()],
        // Found during a run instead, they would make Vite reload the page and the test file fail.
        optimizeDeps: { include: BROWSER_DEPENDENCIES },
        test: {
          name: 'browser',
          include: ['{apps,packages}/**/*.browser.test.{ts,tsx}'],
          setupFiles: ['scripts/prepareTests.ts', 'scripts/movePointerAway.ts'],
          exclude: ['**/node_modules/**', '**/dist/**'],
          testTimeout: 60_000,
          expect: { poll: { timeout: 10_000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({
              launchOptions: { executablePath: findChromium() },
              contextOptions: { timezoneId },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 1024, height: 700 } }],
          },
        },
      },
    ],
  },
});
