const POPUP_WIDTH = 490;
const POPUP_HEIGHT = 500;
const FRAME_WIDTH = 490;
const FRAME_MARGIN = 20;
const NARROW_FRAME_MARGIN = 10;

export const popupSize = { width: POPUP_WIDTH, height: POPUP_HEIGHT };

interface Size {
  width: number;
  height: number;
}

/** Size of the window's content. */
export const viewportSize = (): Size => ({
  width: window.innerWidth || document.documentElement.clientWidth || window.screen.width,
  height: window.innerHeight || document.documentElement.clientHeight || window.screen.height,
});

/** Window features that put a login popup over the page, a little above its middle. */
export const popupFeatures = (
  viewport: Size = viewportSize(),
  screenX = Number(window.screenX ?? window.screenLeft) || 0,
  screenY = Number(window.screenY ?? window.screenTop) || 0,
): string =>
  [
    'scrollbars=no',
    `left=${(viewport.width - POPUP_WIDTH) / 2 + screenX}`,
    `top=${(viewport.height - POPUP_HEIGHT) / 2.3 + screenY}`,
    `width=${POPUP_WIDTH}`,
    `height=${POPUP_HEIGHT}`,
  ].join(',');

/** Returns the margin and the size limits of a login frame. */
export const frameLimits = (viewport: Size): { margin: number; width: number; maxHeight: number } => {
  const isNarrow = FRAME_WIDTH + 2 * FRAME_MARGIN >= viewport.width;
  const margin = isNarrow ? NARROW_FRAME_MARGIN : FRAME_MARGIN;
  const width = isNarrow ? viewport.width - 2 * NARROW_FRAME_MARGIN : FRAME_WIDTH;
  return { margin, width, maxHeight: viewport.height - 2 * margin };
};
