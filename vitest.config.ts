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
    // Only shows the logs of failed tests.
    silent: 'passed-only',
    // Long, like all timeouts here, so that only tests that hang time out, and not those on a busy machine.
    browser: { connectTimeout: 300_000 },
    projects: [
      {
        test: {
          name: 'unit',
          environment: 'node',
          include: ['{apps,packages,stand-ins,scripts}/**/*.test.ts'],
          exclude: ['**/node_modules/**', '**/dist/**', ...browserTests],
          setupFiles: ['scripts/prepareTests.ts'],
          // Tests that re-import modules wait until these are compiled, which takes seconds on a busy machine.
          testTimeout: 20_000,
        },
      },
      {
        plugins: [react()],
        // If Vite found them during a run instead, it would reload the page, and the test file would fail.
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
