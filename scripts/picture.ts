/** Creates the picture in the README: a day and the agenda, in the light and dark themes, at the tests' start time. */
// Must be imported first, because the tests' start time depends on the time zone.
import './testZone.mjs';

import { fileURLToPath } from 'node:url';
import { type Browser, chromium } from 'playwright';
import { startStandIns } from '../stand-ins/src/index';
import './build';
import { findChromium } from './chromium.mjs';
import { getShiftToMorning, shiftDates } from './testClock';

const PICTURE = fileURLToPath(new URL('../docs/calendar.webp', import.meta.url));
/** Device pixel ratio of the picture. */
const SCALE = 2;
const SCREEN = { width: 390, height: 780 };
/** In px. Scrolls further down, so that less of the morning and more of the afternoon is visible. */
const DAY_SCROLL = 64;

const screens = ['light', 'dark'].flatMap((theme) => [
  { theme, path: '/day/2026/5/20', scroll: DAY_SCROLL },
  { theme, path: '/', scroll: 0 },
]);

async function takeScreen(browser: Browser, origin: string, { theme, path, scroll }: (typeof screens)[0]) {
  const context = await browser.newContext({
    viewport: SCREEN,
    deviceScaleFactor: SCALE,
    isMobile: true,
    hasTouch: true,
    locale: 'ru-RU',
    timezoneId: process.env.TZ,
  });
  await context.clock.setFixedTime(Date.now());
  const page = await context.newPage();
  await page.goto(`${origin}${path}?source=superapp&theme=${theme}`);
  await page.getByText('Обед с Никитой').first().waitFor();
  await page.waitForLoadState('networkidle');
  await page.evaluate((distance) => window.scrollBy(0, distance), scroll);
  const image = (await page.screenshot()).toString('base64');
  const surface = await page.evaluate(() => getComputedStyle(document.body).backgroundColor);
  await context.close();
  return `<div style="background: ${surface}"><img src="data:image/png;base64,${image}"></div>`;
}

const style = `
  body { display: flex; gap: 36px; width: max-content; margin: 0; padding: 2px; }
  div { position: relative; padding-top: 40px; border: 10px solid #101114; border-radius: 50px; overflow: hidden;
    outline: 2px solid #80848c; }
  div::before { content: ''; position: absolute; top: 10px; left: 50%; width: 84px; height: 22px;
    margin-left: -42px; border-radius: 11px; background: #101114; }
  img { display: block; width: ${SCREEN.width}px; height: ${SCREEN.height}px; }`;

shiftDates(getShiftToMorning());
const server = await startStandIns({ mode: 'built' });
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const phones: string[] = [];
  for (const screen of screens) phones.push(await takeScreen(browser, server.origin, screen));
  const page = await browser.newPage({ deviceScaleFactor: SCALE });
  await page.setContent(`<style>${style}</style>${phones.join('')}`);
  await page.locator('body').screenshot({ path: PICTURE, type: 'webp', quality: 90, omitBackground: true });
} finally {
  await browser.close();
  await server.close();
}
