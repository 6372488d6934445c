import { setUrlParams } from '../../helpers/deepLinks';
import { settings } from '../../settings';
import { isAndroid, isIOS, Platform } from '../../utils/source';
import { urlParams } from '../../utils/urlParams';

/** Returns the URL that shows a place on a map, or undefined if a coordinate is missing. */
export function getMapUrl(
  latitude?: number | null,
  longitude?: number | null,
  // Read from the URL that the host has opened, because later URLs may not contain it.
  platform: unknown = urlParams.mp || Platform.ANDROID,
): string | undefined {
  if (typeof latitude !== 'number' || typeof longitude !== 'number') return undefined;
  const point = `${latitude},${longitude}`;
  if (isAndroid(platform)) return setUrlParams('geo:0,0', { q: point });
  if (isIOS(platform)) return setUrlParams('maps://', { q: point });
  return setUrlParams(settings.mapSearchUrl, { api: 1, query: point });
}
