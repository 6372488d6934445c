/*
 * Calls the map's controller as a native app would, in a page where `nativeApp` collects the
 * messages and log lines that the script sends. Before each test the clock is installed and the
 * map is loaded. Tests of movement then stop the clock and advance it in steps, which makes
 * positions predictable. The helpers that read messages and log lines also empty them, so a test
 * discards earlier entries by calling them once before the action it examines.
 */
import type { Page } from '@playwright/test';
import type { NativeApp } from 'stand-ins/map/main';
import { expect, stopClock, test } from './fixtures';

declare global {
  interface Window {
    nativeApp: NativeApp;
    png: string;
    scatter(count: number): string;
  }
}

test.beforeEach(async ({ page }) => {
  // Has to precede the navigation, so that the map's timers and animation frames use the
  // controlled clock from the beginning.
  await page.clock.install();
  await page.goto('/map/');
  // The script's result and the geospatial library arrive independently, so both are awaited
  // before the map's own `load` message.
  await page.waitForFunction(() => window.nativeApp?.value && window.turf);
  await page.waitForFunction(() => window.nativeApp.messages.some(({ type }) => type === 'load'));
});

/** Returns the type and one more field of each message since the last call. */
const takeMessages = (page: Page, field: string) =>
  page.evaluate(
    (name) => window.nativeApp.messages.splice(0).map((message) => [message.type, message[name]]),
    field,
  );

/**
 * Cuts off everything up to and including `: [JS] - `, so that a line is compared by its text
 * alone.
 */
const takeLog = (page: Page) =>
  page.evaluate(() => window.nativeApp.lines.splice(0).map((line) => line.replace(/^.*: \[JS\] - /, '')));

/** Returns how far a marker has moved east from its start, in thousandths of a degree. */
const progressOf = (page: Page, id: string | number) =>
  page.evaluate((key) => {
    // Markers are stored under the id as it was passed, so a number must be looked up as a number.
    // A longitude of 37.7 gives 100, and rounding removes the noise of the subtraction.
    const position = window.controller.markers.get(key)!.getLngLat()!;
    return Math.round((position.lng - 37.6) * 1000);
  }, id);

test('the script returns "ok", and tapping a marker reports its id once, even if the script ran twice', async ({
  page,
}) => {
  expect(await page.evaluate(() => [window.nativeApp.value, window.load()])).toEqual(['ok', 'ok']);
  await page.evaluate(() => window.controller.addMarker('a', [37.6, 55.75], window.png));
  // Runs the script a second time in the same page. Listeners registered twice would report the
  // tap below twice.
  await page.addScriptTag({ url: '/map/map-controller.js' });
  await takeMessages(page, 'markerId');

  await page.locator('#marker_a').tap();
  // Sorted, because the test does not prescribe which of the two messages comes first. `touch`
  // carries no marker id, hence `undefined`.
  expect((await takeMessages(page, 'markerId')).sort()).toEqual([
    ['clickOnMarker', 'a'],
    ['touch', undefined],
  ]);
  await page.touchscreen.tap(40, 40);
  expect(await takeMessages(page, 'uiCoords')).toEqual([['touch', [expect.closeTo(40), expect.closeTo(40)]]]);
});

test('errors of the map and invalid data are logged without breaking the page', async ({ page }) => {
  // An exception from one of these calls would reject the whole evaluation, so reaching the next
  // step already shows that errors were caught.
  await page.evaluate(() => {
    const { controller } = window;
    controller.removeLayer('no');
    controller.removeSource('no');
    controller.removeCluster('no');
    // The first text is not valid JSON. The second one is, but contains no data, and therefore
    // leaves no parse error in the log.
    controller.addSource(btoa('{'), 'broken');
    controller.addSource(btoa('null'), 'nothing');
    controller.addSource(btoa('{"type": "FeatureCollection", "features": []}'), 'empty');
    // The broken paint must not leave a layer behind, because the next call adds one with the same
    // id and has to succeed.
    controller.addLayer('lines', 'empty', 'line', '{');
    controller.addLayer('lines', 'empty', 'line', '{"line-width": 2}');
    controller.removeLayer('lines');
    controller.removeSource('empty');
  });
  // The list is complete and in order. The last two removals succeed and so add no line.
  expect(await takeLog(page)).toEqual([
    expect.stringMatching(/^removeLayer failed, layerId: no, e: \w/),
    expect.stringMatching(/^removeSource failed, sourceId: no, e: \w/),
    expect.stringMatching(/^removeCluster failed, id: no, e: \w/),
    'addSource ID: broken',
    expect.stringMatching(/^addSource failed to parse data: \w/),
    'addSource ID: nothing',
    'addSource ID: empty',
    'addLayer ID: lines for sourceId: empty',
    expect.stringMatching(/^addLayer failed to parse paint: \w/),
    'addLayer ID: lines for sourceId: empty',
  ]);
});

test('each move of a marker lasts as long as the time since the previous one', async ({ page }) => {
  await stopClock(page);
  // The duration is `null`, which leaves it to the controller to derive it from the previous move.
  const move = (lng: number) =>
    page.evaluate((to) => window.controller.moveMarker('a', [to, 55.75], true, null), lng);
  await page.evaluate(() => {
    window.controller.addMarker('a', [37.6, 55.75], window.png);
    window.controller.displayPopup('a', '<b>Tram 7</b>');
  });

  await move(37.7);
  await page.clock.runFor(500);
  // There is no previous move yet, and a quarter of the way after 500 ms means a duration of about
  // two seconds. The precision of -1 allows a deviation of less than 5.
  expect(await progressOf(page, 'a')).toBeCloseTo(25, -1);
  await move(37.8);
  await page.clock.runFor(250);
  // This move starts near 25 and lasts 500 ms, the time since the first one. Halfway to 200 is
  // about 112.
  expect(await progressOf(page, 'a')).toBeGreaterThan(90);
  expect(await progressOf(page, 'a')).toBeLessThan(130);
  await page.clock.runFor(300);
  // 550 ms have passed since the second move began, so the marker has arrived and must not
  // overshoot.
  expect(await progressOf(page, 'a')).toBe(200);
  await expect(page.locator('.gravlin-popup')).toHaveText('Tram 7');
});

test('a marker that was removed or replaced while moving does not come back', async ({ page }) => {
  await stopClock(page);
  await page.evaluate(() => {
    const { controller, png } = window;
    for (const id of ['removed', 'replaced', 'stopped']) {
      controller.addMarker(id, [37.6, 55.75], png);
      controller.moveMarker(id, [37.602, 55.75], true, 1000);
    }
  });
  // Interrupts the moves after 300 of their 1000 ms, so all three are unfinished when the markers
  // are changed.
  await page.clock.runFor(300);
  await page.evaluate(() => {
    const { controller, png } = window;
    controller.removeMarker('removed');
    controller.addMarker('replaced', [37.6, 55.751], png);
    // A target of `null` ends the running move. The jump that follows must not be undone by a
    // leftover frame.
    controller.moveMarker('stopped', null, true);
    controller.moveMarker('stopped', [37.603, 55.75], false);
  });
  await page.clock.runFor(1500);
  await expect(page.locator('.marker')).toHaveCount(2);
  // The replaced marker stays at its new start, where the old move would have taken it to 2. The
  // stopped one stays at 37.603, which is 3.
  expect([await progressOf(page, 'replaced'), await progressOf(page, 'stopped')]).toEqual([0, 3]);
});

test('one animation loop moves all markers, skips an invalid target and stops with the last move', async ({
  page,
}) => {
  await stopClock(page);
  const frames = await page.evaluate(() => {
    const counter = { requested: 0 };
    const requestFrame = window.requestAnimationFrame;
    // Counts the requested frames and passes them on, so the animation itself runs as usual.
    window.requestAnimationFrame = (callback) => {
      counter.requested += 1;
      return requestFrame(callback);
    };
    Object.assign(window, { counter });
    const { controller, png } = window;
    for (let id = 0; id < 200; id++) {
      controller.addMarker(id, [37.6, 55.75], png);
      // Latitude 91 is outside the valid range. It belongs to the first marker, so an error there
      // would show in the fate of the 199 others.
      controller.moveMarker(id, id === 0 ? [37.6, 91] : [37.61, 55.75], true, 1000);
    }
    return counter.requested;
  });
  const countFrames = () =>
    page.evaluate(() => (window as unknown as { counter: { requested: number } }).counter.requested);
  await page.clock.runFor(1100);
  expect(await progressOf(page, 199)).toBe(10);
  const afterwards = await countFrames();
  // At about 60 frames per second, one loop needs some 66 frames for 1.1 seconds. A loop for each
  // of the 199 markers would need about 13,000.
  expect(afterwards - frames).toBeLessThan(80);
  await page.clock.runFor(2000);
  // An unchanged count over two more seconds proves that the loop has ended and does not idle.
  expect(await countFrames()).toBe(afterwards);
});

test('the camera follows the user, except while a finger moves the map', async ({ page }) => {
  await stopClock(page);
  // Reports where the user's position lies on screen. In a window of 375 by 812 pixels the middle
  // is at 187.5, rounded to 188, and 406, and the middle of the lower half is at 609.
  const camera = () =>
    page.evaluate(() => {
      const { map } = window.controller;
      const { x, y } = window.controller.markerProjection()!;
      return { bearing: Math.round(map.getBearing()), x: Math.round(x), y: Math.round(y) };
    });
  const goTo = (lng: number, heading: number | null) =>
    page.evaluate(
      ([to, degrees]) => window.controller.setCurrentLocation([to!, 55.75], degrees, 20),
      [lng, heading],
    );
  await page.evaluate(() => {
    // This is often the first call, before there is a position.
    window.controller.setupCurrentLocationMarker();
    window.controller.setBearing(30, false);
  });
  await goTo(37.6, 30);
  await page.evaluate(() => {
    window.controller.setFollowLocation(true);
    window.controller.setFollowBearing(true);
    window.controller.setDriveMode(true);
  });
  await page.clock.runFor(1000);
  // In drive mode, the position is in the middle of the lower half.
  expect(await camera()).toEqual({ bearing: 30, x: 188, y: 609 });
  // Without a heading the map has to keep its last bearing of 30 instead of turning north.
  await goTo(37.61, null);
  await page.clock.runFor(2100);
  expect(await camera()).toEqual({ bearing: 30, x: 188, y: 609 });
  // A heading of zero is a real direction, unlike `null`, so the map does turn north here.
  await goTo(37.62, 0);
  await page.clock.runFor(2100);
  expect(await camera()).toEqual({ bearing: 0, x: 188, y: 609 });
  // The phone is rotated, which makes the map 400 pixels high.
  await page.setViewportSize({ width: 812, height: 432 });
  // The position is unchanged, but the new height requires another place on screen: three quarters
  // of 400 pixels is 300.
  await goTo(37.62, 0);
  await page.clock.runFor(2100);
  expect(await camera()).toEqual({ bearing: 0, x: 188, y: 300 });
  await page.setViewportSize({ width: 375, height: 812 });

  await page.evaluate(() => window.controller.setDriveMode(false));
  await page.clock.runFor(1000);
  expect(await camera()).toEqual({ bearing: 0, x: 188, y: 406 });

  // Discards the messages of the camera's own movements, so that those of the drag remain.
  await takeMessages(page, 'userInitiated');
  await page.mouse.move(100, 300);
  await page.mouse.down();
  await page.mouse.move(150, 300);
  await goTo(37.621, 0);
  await page.clock.runFor(2100);
  // The drag of 50 pixels puts the position at about 238. The location set during it must not pull
  // the map back to 188.
  expect((await camera()).x).toBeGreaterThan(230);
  await page.mouse.up();
  expect(await takeMessages(page, 'userInitiated')).toEqual([
    ['moveStart', true],
    ['move', true],
    ['moveEnd', true],
  ]);
  // The finger is up again, so the next location brings the position back to the middle.
  await goTo(37.622, 0);
  await page.clock.runFor(2100);
  expect((await camera()).x).toBe(188);
});

test('the marker of the user turns with the map and does not block taps on other markers', async ({
  page,
}) => {
  await page.evaluate(() => {
    const { controller } = window;
    controller.addMarker('under', [37.6, 55.75], window.png);
    controller.setupCurrentLocationMarker();
    controller.setCurrentLocation([37.6, 55.75], 90, 300);
    // The heading of 90 degrees on a map turned by 30 leaves 60 degrees for the marker on screen.
    controller.setBearing(30, false);
  });
  const inner = page.locator('#marker_current_inner');
  await expect(inner).toHaveAttribute('style', /rotate\(60deg\)/);
  // The heading can arrive as this text. The marker then keeps its last rotation and hides the
  // arrow, as the direction is unknown.
  await page.evaluate(() => window.controller.setCurrentLocation([37.6, 55.75], 'undefined', 300));
  await expect(inner).toHaveAttribute('style', /rotate\(60deg\)/);
  await expect(page.locator('#marker_current_arrow')).toHaveCSS('opacity', '0');
  // The disc is centred on the position.
  const disc = await page.locator('#marker_current_bg').boundingBox();
  expect([disc!.x + disc!.width / 2, disc!.y + disc!.height / 2]).toEqual([
    expect.closeTo(187.5, 0),
    expect.closeTo(406, 0),
  ]);
  await takeMessages(page, 'markerId');
  // Taps the middle of the map, where both markers lie on top of each other, and expects the lower
  // one to answer.
  await page.touchscreen.tap(187, 406);
  expect(await takeMessages(page, 'markerId')).toContainEqual(['clickOnMarker', 'under']);
});

test('camera functions return nothing to the native app', async ({ page }) => {
  const values = await page.evaluate(() => {
    const { controller } = window;
    const bounds = controller.map.getBounds();
    // The types are determined inside the page, so a function that handed out an object would show
    // up as `object` without that object having to be transferred.
    return [
      controller.zoomIn(1, false),
      controller.zoomOut(1, false),
      controller.setZoom(14, false),
      controller.fitBounds(bounds, false),
    ].map((value) => typeof value);
  });
  expect(values).toEqual(Array(4).fill('undefined'));
});

test('without the geospatial library markers jump, the camera still follows, and loading is retried', async ({
  page,
}) => {
  // The library was already loaded before the test, so the page is reloaded with its request
  // blocked.
  await page.route('**/turf.min.js', (route) => route.abort());
  await page.reload();
  // Does not wait for the library as the common setup does, because it cannot arrive yet.
  await page.waitForFunction(() => window.nativeApp?.value);
  await stopClock(page);
  const getState = () =>
    page.evaluate(() => {
      const { map } = window.controller;
      // A layer counts as present if it can be removed without an exception. Reading the state
      // therefore also removes the layers it finds.
      const layers = ['area', 'late'].filter((id) => {
        try {
          map.removeLayer(`${id}-layer`);
          return true;
        } catch {
          return false;
        }
      });
      const { x } = window.controller.markerProjection()!;
      return { x: Math.round(x), layers };
    });
  // Queues work for a circle that cannot be computed yet. The first source and its layer are
  // withdrawn again, so just the second source and the layer `area` may appear later.
  await page.evaluate(() => {
    const { controller } = window;
    controller.setFollowLocation(true);
    controller.setCurrentLocation([37.6, 55.75], 0, 20);
    controller.setCurrentLocation([37.61, 55.75], 0, 20);
    const paint = '{"fill-color": "#1f6ff9"}';
    controller.addCircleSource([37.6, 55.75], 400, 64, 'area');
    controller.addLayer('gone', 'area', 'fill', paint);
    controller.removeLayer('gone');
    controller.removeSource('area');
    controller.addCircleSource([37.6, 55.75], 500, 64, 'area');
    controller.addLayer('area', 'area', 'fill', paint);
  });
  await page.clock.runFor(2100);
  // The camera has followed to the second location without the library, while the layer is still
  // waiting for its source.
  expect(await getState()).toEqual({ x: 188, layers: [] });

  await page.unroute('**/turf.min.js');
  // Gives the script a minute of page time in which to request the library again, now that the
  // block is lifted.
  await page.clock.runFor(60_000);
  await page.waitForFunction(() => window.turf);
  expect(await getState()).toEqual({ x: 188, layers: ['area'] });
  expect(await takeLog(page)).not.toContainEqual(expect.stringContaining('failed'));
});

test('after a lost position the marker of the user jumps to the next one and the camera follows', async ({
  page,
}) => {
  await stopClock(page);
  const goTo = (position: [number, number] | null) =>
    page.evaluate((to) => {
      // The position is read in the same call, before the clock moves. A jump is visible at once,
      // whereas an animated move would still be at its start.
      window.controller.setCurrentLocation(to, 0, 20);
      return window.controller.currentLocationMarker.getLngLat()!.toArray();
    }, position);
  await page.evaluate(() => window.controller.setFollowLocation(true));
  await goTo([37.6, 55.75]);
  await page.clock.runFor(1000);
  // A lost position is kept as `[0, 0]`. Animating from there to the next one would send the
  // marker across half the globe.
  expect(await goTo(null)).toEqual([0, 0]);
  await page.clock.runFor(1000);
  expect(await goTo([37.62, 55.75])).toEqual([37.62, 55.75]);
  await page.clock.runFor(2100);
  expect(await page.evaluate(() => window.controller.map.getCenter().lng)).toBeCloseTo(37.62);
});

test('a cluster splits and merges on zooming without leaving markers behind', async ({ page }) => {
  await page.evaluate(() => window.controller.addCluster(window.scatter(500), 'cafes', 60, 'rgb(0, 128, 0)'));
  /** Gives the map time to render. Returns the keys of its features and markers, and counts the page's elements. */
  const getState = () =>
    page.evaluate(async () => {
      const { map, markers } = window.controller;
      await new Promise((resolve) => setTimeout(resolve, 100));
      const features = map.querySourceFeatures('cafes-clusterSource');
      // A cluster has a `cluster_id`, a single point just its own `id`. Markers are stored under
      // the same keys, which allows a direct comparison.
      const keys = features.map(({ properties }) => properties.cluster_id ?? properties.id);
      return {
        featureKeys: [...keys].sort(),
        markerKeys: [...markers.keys()].sort(),
        elementCount: document.querySelectorAll('.marker, .cluster').length,
        badges: document.querySelectorAll('.cluster').length,
      };
    });
  const badges: number[] = [];
  for (const zoom of [14, 10, 17, 12, 14]) {
    // The step to 17 passes `true` and the others `false`, so both ways of changing the zoom are
    // covered. The wait below ends when the exact level is reached.
    await page.evaluate((level) => window.controller.setZoom(level, level > 14), zoom);
    await page.waitForFunction((level) => window.controller.map.getZoom() === level, zoom);
    const { featureKeys, markerKeys, elementCount, badges: count } = await getState();
    expect(markerKeys).toEqual(featureKeys);
    // Also finds elements that are still in the page although their markers are no longer
    // registered.
    expect(elementCount).toBe(featureKeys.length);
    badges.push(count);
  }
  // At zoom 17 every cluster has split into points. On returning to 14 there must be as many
  // badges as at the first visit.
  expect(badges[2]).toBe(0);
  expect(badges[0]).toBeGreaterThan(5);
  expect(badges[4]).toBe(badges[0]);

  const badge = page.locator('.cluster').first();
  await expect(badge).toHaveCSS('background-color', 'rgb(0, 128, 0)');
  await takeMessages(page, 'coords');
  await badge.tap();
  expect(await takeMessages(page, 'coords')).toContainEqual([
    'clickOnCluster',
    { lng: expect.closeTo(37.6, 1), lat: expect.closeTo(55.75, 1) },
  ]);

  await page.evaluate(() => window.controller.removeCluster('cafes'));
  await expect(page.locator('.marker, .cluster')).toHaveCount(0);
});

test('zooming in corrects the position of a cluster point, unless the native app has moved it', async ({
  page,
}) => {
  const positions = await page.evaluate(async () => {
    const { controller } = window;
    const showAt = async (zoom: number) => {
      // Listens before the camera moves, so the render caused by the move is not missed. Later
      // renders call `resolve` again, which has no effect.
      const rendered = new Promise<void>((resolve) => controller.map.on('render', () => resolve()));
      controller.setCenterWithZoom([37.6123, 55.7512], zoom, false);
      await rendered;
      return controller.markers.get('cafe')!.getLngLat()!.toArray();
    };
    controller.addCluster(btoa('[{"id": "cafe", "coords": [37.6123, 55.7512]}]'), 'places');
    // Starts far out, where map tiles store coordinates coarsely, so the marker begins at an
    // imprecise position that zooming in has to correct.
    await showAt(4);
    const exact = await showAt(16);
    controller.moveMarker('cafe', [37.613, 55.751], false);
    // A further zoom change would correct the position again, but the one set by the native app
    // takes precedence.
    return [exact, await showAt(15)];
  });
  expect(positions).toEqual([
    [expect.closeTo(37.6123, 5), expect.closeTo(55.7512, 5)],
    [37.613, 55.751],
  ]);
});

test('adding a cluster again after a style change leaves no old markers behind', async ({ page }) => {
  await page.evaluate(async () => {
    const { controller, scatter } = window;
    const add = () => controller.addCluster(scatter(500), 'cafes');
    const nextRender = () => new Promise<void>((resolve) => controller.map.on('render', () => resolve()));
    add();
    await nextRender();
    // Registered before the style changes, since the new style comes without the cluster's source
    // and the native app adds it again at this event.
    controller.map.on('style.load', add);
    controller.changeStyle('dark');
    await nextRender();
  });
  // Makes sure that the new clusters exist, because the comparison below would also hold for an
  // empty map.
  await expect(page.locator('.cluster')).not.toHaveCount(0);
  const markerCount = await page.evaluate(() => window.controller.markers.size);
  await expect(page.locator('.marker, .cluster')).toHaveCount(markerCount);
});
