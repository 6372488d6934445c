import { defineConfig } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';
import { timezoneId } from '../scripts/testZone.mjs';

export default defineConfig({
  testDir: '.',
  testMatch: '**/*.flow.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // If the machine stalls for seconds, the client's own timeouts expire. Retried tests are reported as flaky.
  retries: 1,
  // Long, so that only tests that hang time out, and not those on a busy machine.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    isMobile: true,
    locale: 'ru-RU',
    timezoneId,
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      // Makes requests to all hosts except the stand-ins fail.
      args: ['--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE *.localhost'],
    },
  },
});
