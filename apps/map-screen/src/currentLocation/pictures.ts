/**
 * Holds the pictures of the user's marker as SVG text, which is inserted into the marker's HTML.
 * All of them point up, so rotating the inner element turns them to the heading. A gradient is
 * found by its id in the whole page, so each id must stay unique there.
 */
export const arrowPicture = `<svg width="14" height="11" viewBox="0 0 14 11" fill="none">
  <path d="M5.7 1.7a1.6 1.6 0 0 1 2.6 0l4 6a1.5 1.5 0 0 1-1.3 2.3H3a1.5 1.5 0 0 1-1.3-2.3z" fill="#1f6ff9" stroke="#fff"/>
</svg>`;

/**
 * The narrow end is at the bottom, where the beam is strongest. The style's 60 pixels of bottom
 * padding raise the picture, so this end lies 9 pixels below the centre, under the dot.
 */
export const conePicture = `<svg class="marker__direction-inner" width="32" height="78" viewBox="0 0 32 78" fill="none">
  <path d="M0 0h32L22 78H10z" fill="url(#marker_direction_beam)"/>
  <defs>
    <linearGradient id="marker_direction_beam" x1="16" y1="78" x2="16" y2="0" gradientUnits="userSpaceOnUse">
      <stop stop-color="#1f6ff9" stop-opacity="0.4"/>
      <stop offset="1" stop-color="#fff" stop-opacity="0"/>
    </linearGradient>
  </defs>
</svg>`;

/**
 * Two halves meet at x = 46 in different shades. The white outline comes last, to cover their
 * edges.
 */
export const drivePicture = `<svg width="92" height="92" viewBox="0 0 92 92" fill="none">
  <path d="M46 16 22 73l24-11z" fill="url(#marker_drive_left)"/>
  <path d="m46 16 24 57-24-11z" fill="url(#marker_drive_right)"/>
  <path d="M46 16 22 73l24-11 24 11z" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>
  <defs>
    <linearGradient id="marker_drive_left" x1="46" y1="16" x2="46" y2="73" gradientUnits="userSpaceOnUse">
      <stop stop-color="#5c9dff"/>
      <stop offset="1" stop-color="#2f7dfb"/>
    </linearGradient>
    <linearGradient id="marker_drive_right" x1="46" y1="16" x2="46" y2="73" gradientUnits="userSpaceOnUse">
      <stop stop-color="#2f7dfb"/>
      <stop offset="1" stop-color="#0b4fc7"/>
    </linearGradient>
  </defs>
</svg>`;
