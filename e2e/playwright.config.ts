import { defineConfig } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';
import { timezoneId } from '../scripts/testZone.mjs';

export default defineConfig({
  testDir: '.',
  testMatch: '**/*.flow.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // A machine that stops for seconds lets the client's own time limits pass. What needed it is listed as flaky.
  retries: 1,
  // They only end what hangs: a busy machine takes its time.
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
      // The stand-ins are the whole world: a request to anybody else fails.
      args: ['--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE localhost, EXCLUDE *.localhost'],
    },
  },
});
