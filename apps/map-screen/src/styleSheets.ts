/** Width and height of a marker's image, in pixels. */
export const markerSize = 48;

/**
 * Each call appends another element, so calling it twice with the same rules duplicates them. The
 * result lets a caller change or remove the sheet.
 */
export function addStyleSheet(rules: string): HTMLStyleElement {
  const sheet = document.createElement('style');
  sheet.textContent = rules;
  document.head.append(sheet);
  return sheet;
}

/**
 * Takes the size from `markerSize`, which the marker and popup offsets also use, so they stay in
 * step.
 */
export const createMarkerStyle = (): HTMLStyleElement =>
  addStyleSheet(`
.marker {
  width: ${markerSize}px;
  height: ${markerSize}px;
  background-position: center;
  background-repeat: no-repeat;
  background-size: contain;
}`);

export const createClusterStyle = (): HTMLStyleElement =>
  addStyleSheet(`
.cluster {
  display: flex;
  align-items: center;
  justify-content: center;
  width: 50px;
  height: 50px;
  border-radius: 50%;
  background: #1f6ff9;
  color: white;
  font-size: 16px;
}`);
