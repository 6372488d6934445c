import { Platform } from '../../utils/source';
import { getUrlParams } from '../../utils/urlParams';

/** The host's platform as the current address names it, in its own spelling. */
export const getPlatform = (): string => String(getUrlParams(window.location.href).mp || Platform.ANDROID);
