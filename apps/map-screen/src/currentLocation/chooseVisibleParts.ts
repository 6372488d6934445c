import type { Coordinates } from '../library';

interface Circumstances {
  /** [0, 0] stands for no position. */
  location: Coordinates;
  /** Null when unknown. */
  heading: number | null;
  /** Metres. */
  accuracy: number;
  /** Diameter of the accuracy disc on screen, in pixels. */
  diameter: number;
  isDriveModeOn: boolean;
}

/** Which parts of the marker are shown. */
export type VisibleParts = Record<'disc' | 'dot' | 'arrow' | 'cone' | 'drive', boolean>;

const DOT_SIZE = 24;

export const hasPosition = ([lng, lat]: Coordinates): boolean => lng !== 0 || lat !== 0;

/** Shows an inaccurate position as a disc with an arrow on its rim, an accurate one as a dot with a cone. */
export function chooseVisibleParts({
  location,
  heading,
  accuracy,
  diameter,
  isDriveModeOn,
}: Circumstances): VisibleParts {
  if (isDriveModeOn) return { disc: false, dot: false, arrow: false, cone: false, drive: true };
  const isDiscVisible = diameter > DOT_SIZE;
  const isVague = accuracy >= 50 && isDiscVisible;
  const hasHeading = heading !== null;
  return {
    disc: accuracy >= 15 && isDiscVisible,
    dot: !isVague && hasPosition(location),
    arrow: isVague && hasHeading,
    cone: !isVague && hasHeading,
    drive: false,
  };
}
